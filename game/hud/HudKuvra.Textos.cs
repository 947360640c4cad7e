namespace Kuvra;

// Labels, and the few shapes that every screen uses.
public partial class HudKuvra
{
    public TextStyle stGrande = new(), stMedio = new(), stChico = new(), stAnuncio = new(), stChicoDer = new(), stPildora = new();

    // ── sizes ───────────────────────────────────────────────────────────────
    public static int Fz(int t) => t;
    public static int TamFuente(int tam) => tam;
    public static bool EsClaro(Color col) => false;
    public static bool EsCJK(int i) => i is (int)Idioma.Lang.ZH or (int)Idioma.Lang.JA;
    public float AnchoTexto(string txt, int tam) => 0f;

    // ── one label each ──────────────────────────────────────────────────────
    public void Sombra(Rect r, string txt, TextStyle st, Color col, int tam) { }
    public void SombraA(Rect r, string txt, TextStyle st, Color col, int tam, float alfa) { }
    public void TextoPlano(Rect r, string txt, TextStyle st, Color col, int tam) { }
    public void Contorno(Rect r, string txt, TextStyle st, Color col, Color borde, int tam) { }

    // ── shapes ──────────────────────────────────────────────────────────────
    public static void RectR(Rect r, Color col, float radio) { }
    public static void RectRTop(Rect r, Color col, float radio) { }
    public static void BordeR(Rect r, Color col, float grosor, float radio) { }
    public static void HaloDorado(Rect r, float alfa, float inflado) { }
    public void EstrellaCentrada(float cx, float cy, float lado, bool llena) { }
    public void Velo(float a) { }
    public void FranjaAbajo(float desdeY, float hasta, float alfaMax) { }

    // ── cards, chips and the wrappers of the kit ────────────────────────────
    public Rect TarjetaTitulo(Rect r, float hCab, string titulo, int tam, float alfa) => r;
    public Rect TarjetaPopup(Rect rPanel, float hCab, string titulo, int icono, int tam, string? idIcono, float alfa, Color colTxt) => rPanel;
    public void ChipEstrella(Rect r, string txt, Color colTxt, int tam) { }
    public static void RanuraCandy(Rect r, float alfa) { }
    public static void BarraCandy(Rect r, float frac, Color fill, float radio, float alfa) { }
    public bool BotonCandy(Rect r, string txt, Color col, int tam) => false;
    public static void PanelCandy(Rect r, Color cuerpo, float radio, float alfa) { }
    public static void BandaCandy(Rect rPanel, float alto, Color acento, float saliente, float marco) { }
}
