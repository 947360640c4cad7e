namespace Kuvra;

/// <summary>The camera that follows the storm, circles the town behind the menu, and portrays the storm in the workshop.</summary>
public partial class CamaraKuvra : Behaviour
{
    /// <summary>The way the whole game is seen from, in degrees; the player turns it and it is remembered.</summary>
    public static float YAW_MUNDO = 45f;

    /// <summary>Seconds left of the notice about that turn.</summary>
    public static float avisoYawT;

    public static float AJ_DIST = 0.76f, AJ_ALTURA = 0.88f, AJ_FOV = -4f;
    public static bool ZONA_ACTIVA = true;
    public static float ZONA_ALTURA = 1.6f, ZONA_ALEJA = 0.35f, ZONA_SUBE = 0.8f, ZONA_BAJA = 0.25f;
    public static float ESQ_SUBIDA_MAX = 0.4f, ESQ_SUBIDA_VEL = 4f, ESQ_RECORTE_MIN = 0.8f, ESQ_RECORTE_K = 3.5f;

    public Node? objetivo;
    public Camera? cam;
    public float trauma, fovKick;
    public float alturaExtra, yawEsquiva, tRecorte = 1f, mezclaJuego;

    protected override int LateOrder => -100;

    public static Quaternion GiroMundo => Turn.Yaw(YAW_MUNDO);

    public void Sacudir(float fuerza) { }
    public void KickFov(float f) { }
}
