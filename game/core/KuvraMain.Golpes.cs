namespace Kuvra;

// What hurts the storm, who is sent after it, and how it strikes back with the blow.
public partial class KuvraMain
{
    public bool CasazoEnGracia => false;
    public void SondaImpacto(Vector3 pos) { }
    public void GolpeDeRayoJefe(Vector3 pos) { }
    public bool GolpeDeCasazo(Vector3 pos, float dmg, Vector3 empuje) => false;
    public void ChoqueDeTormentas(Vector3 punto) { }
}
