namespace Kuvra;

/// <summary>The garage in which the storm tries on its skins: shown and hidden by the skins screen.</summary>
public static class TallerSkins
{
    public static TallerSkinsRig? rig;

    /// <summary>The turntable holds the storm: it sways less and looks straight ahead.</summary>
    public static bool Girando;

    public static void Mostrar(bool visible, KuvraMain? m)
    {
        if (!rig.Alive()) rig = Scene.Find<TallerSkinsRig>();
        if (!visible)
        {
            if (rig.Alive()) rig.Desarmar();
            Girando = false;
            return;
        }
        if (!m.Alive() || !m.tornado.Alive()) return;
        if (!rig.Alive()) rig = TallerSkinsRig.Construir();
        rig.Armar(m);
        rig.ActualizarNeon();
    }
}
