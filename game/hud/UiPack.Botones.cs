namespace Kuvra;

// Buttons, bars, badges and icons.
public static partial class UiPack
{
    /// <summary>Cells of the icon atlas, row by row.</summary>
    public const int
        ICO_RELOJ = 0,   ICO_RAYO = 1,      ICO_VIENTO = 2,   ICO_TERREMOTO = 3,
        ICO_MONEDA = 4,  ICO_ESTRELLA = 5,  ICO_CANDADO = 6,  ICO_ALERTA = 7,
        ICO_TILDE = 8,   ICO_CALAVERA = 9,  ICO_CORONA = 10,  ICO_TROFEO = 11,
        ICO_IZQ = 12,    ICO_DER = 13,      ICO_CRUZ = 14,    ICO_PAUSA = 15;

    // ── buttons: true on a click ────────────────────────────────────────────
    public static bool Boton(Rect r, string txt, int tam, Tono tono, bool forzarApretado = false, Color? colTxt = null, bool tamExacto = false) => false;
    public static bool BotonRedondo(Rect r, string txt, int tam, bool verde) => false;
    public static bool BotonCerrar(Rect r) => false;
    public static bool BotonIcono(Rect r, string nombre) => false;
    public static void HaloBoton(Rect r, float alfa, Tono tono, float inflado) { }

    // ── bars, badges, keys ──────────────────────────────────────────────────
    public static void Barra(Rect r, float frac, Color fill, float alfa) { }
    public static void BarraTeal(Rect r, float frac, Color fill, float alfa) { }
    public static void MarcoBarra(Rect r, float alfa) { }
    public static void Badge(Rect r, string txt, float alfa) { }
    public static void Llave(Rect r, string txt, bool amarilla, float alfa) { }
    public static void HabilidadCartoon(Rect r, string label, string tecla, float carga, int icono) { }

    // ── icons ───────────────────────────────────────────────────────────────
    public static void IconoCartoon(Rect r, int index, float alfa) { }
    public static void IconoCabecera(Rect rCab, int icono, float alfa) { }
    public static void Reloj(Rect r, float alfa) => IconoCartoon(r, ICO_RELOJ, alfa);
    public static void Rayo(Rect r, float alfa) => IconoCartoon(r, ICO_RAYO, alfa);
    public static void Moneda(Rect r, float alfa) => IconoCartoon(r, ICO_MONEDA, alfa);
    public static void MonedaPila(Rect r, float alfa) => IconoCartoon(r, ICO_MONEDA, alfa);
    public static void Candado(Rect r, float alfa) => IconoCartoon(r, ICO_CANDADO, alfa);
    public static void Alerta(Rect r, float alfa) => IconoCartoon(r, ICO_ALERTA, alfa);
    public static void Tilde(Rect r, float alfa) => IconoCartoon(r, ICO_TILDE, alfa);
    public static void Calavera(Rect r, float alfa) => IconoCartoon(r, ICO_CALAVERA, alfa);
    public static void Corona(Rect r, float alfa) => IconoCartoon(r, ICO_CORONA, alfa);
    public static void Laurel(Rect r, float alfa) => IconoCartoon(r, ICO_TROFEO, alfa);
    public static void Estrella(Rect r, bool llena, float alfa) { }
    public static void EstrellaBrillo(Rect r, float alfa) => Estrella(r, true, alfa);
    public static void Cofre(Rect r, bool abierto, float alfa) { }
    public static void RayoTinte(Rect r, Color tinte) { }
    public static void Gota(Rect r, float alfa) { }
    public static void Escudo(Rect r, float alfa) { }
    public static void Icono(Rect r, string nombre, float alfa) { }
}
