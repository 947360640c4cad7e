namespace Kuvra;

// Whoever keeps losing a town gets an easier one.
public partial class KuvraMain
{
    public static int derrotasPuebloIdx { get => -1; set { } }
    public static int derrotasSeguidas { get => 0; set { } }
    public static int DerrotasSeguidasAca => 0;
    public static float Dificultad => 1f;
    public static float FactorTiempo => 1f;
    public static float FactorCamioneta() => 1f;
    public static float RangoCamioneta() => 34f;
    public float DanioSondaActual => 0f;
    public static void AnotarDerrota() { }
}
