namespace Kuvra;

// How bosses come: five guardians, three kinds of band members, and the main boss.
public sealed partial class PamperoNegro
{
    const float DISTANCIA = 16f;                    // metres from the obelisk, or from the player

    /// <summary>A guardian. All five look like the main boss.</summary>
    readonly record struct PerfilMini(
        string claveNombre, string claveAQuien, float vida, float escala, float vel, float casazoCd, float telegrafo, float velProyectil);

    static readonly PerfilMini[] MINIS =
    [
        //  name                          name as an object             life  size   speed  throws   warns     its houses fly
        //                                                                                  every s  for s     metres a second
        new("bosses.nombre.sudestada",    "bosses.aquien.sudestada",    40f,  2.2f,  0.75f, 9.5f,    0.9f,     17f),
        new("bosses.nombre.vientonorte",  "bosses.aquien.vientonorte",  55f,  2.45f, 0.85f, 8.5f,    0.75f,    19f),
        new("bosses.nombre.santarosa",    "bosses.aquien.santarosa",    70f,  2.7f,  0.95f, 7.5f,    0.7f,     20f),
        new("bosses.nombre.granizo",      "bosses.aquien.granizo",      85f,  2.9f,  1.05f, 7f,      0.65f,    21f),
        new("bosses.nombre.niebla",       "bosses.aquien.niebla",       100f, 3.1f,  1.15f, 6f,      0.6f,     22f),
    ];

    /// <summary>Colours of a body: lowest slab, top slab, veins, brows, pupils (none: from the brows).</summary>
    readonly record struct Pinta(Color Base, Color Copa, Color Veta, Color Ceja, Color Pupila = default);

    static readonly Pinta BRASA = new(
        Base: new(0.30f, 0.10f, 0.08f, 0.85f), Copa: new(0.08f, 0.07f, 0.10f, 0.62f),
        Veta: new(0.55f, 0.14f, 0.06f),        Ceja: new(1.00f, 0.35f, 0.08f));

    /// <summary>What a member of a band is like.</summary>
    public const int GRIS = 0, EN_LLAMAS = 1, COLOSAL = 2;

    static readonly Pinta[] ESTILOS =
    [
        new(Base: new(0.50f, 0.48f, 0.56f, 0.80f), Copa: new(0.27f, 0.26f, 0.33f, 0.58f),   // grey
            Veta: new(0.66f, 0.64f, 0.72f),        Ceja: new(0.20f, 0.18f, 0.24f)),
        new(Base: new(0.82f, 0.12f, 0.08f, 0.88f), Copa: new(0.42f, 0.04f, 0.05f, 0.65f),   // in flames
            Veta: new(1.00f, 0.45f, 0.10f),        Ceja: new(1.00f, 0.85f, 0.10f), Pupila: new(1.00f, 0.85f, 0.08f)),
        new(Base: new(0.92f, 0.88f, 0.82f, 0.90f), Copa: new(0.85f, 0.92f, 1.00f, 0.70f),   // colossal
            Veta: new(1.00f, 1.00f, 1.00f),        Ceja: new(0.16f, 0.10f, 0.12f), Pupila: new(0.92f, 0.08f, 0.05f)),
    ];

    /// <param name="angulo">Degrees round the centre, 0 on the side away from the player.</param>
    static PamperoNegro Spawnear(KuvraMain m, float angulo, bool rodeandoAlJugador)
    {
        Succionable? obelisco = BuscarObelisco();
        bool hayJugador = m.tornado.Alive();
        Vector3 jugador = hayJugador ? m.tornado.Node.Position : Vector3.Zero;
        Vector3 centro = rodeandoAlJugador && hayJugador ? jugador : obelisco.Alive() ? obelisco.Node.Position : Vector3.Zero;
        Vector3 d = hayJugador ? (jugador - centro).Flat() : Vector3.Zero;
        d = d.LengthSquared() <= 0.01f ? Vector3.UnitZ : d.Unit();
        if (angulo != 0f) d = Turn.Yaw(angulo).Apply(d);

        // A player at the edge of town would have some of a band outside of it.
        Vector3 lugar = GeneradorPueblo.EnElPueblo(centro - DISTANCIA * d, 2f) with { Y = centro.Y };
        var jefe = new Node("PamperoNegro", null, lugar).Add<PamperoNegro>();
        jefe.obelisco = obelisco;
        return jefe;
    }

    void Llamarse(string nombre)
    {
        claveNombre = "bosses.nombre." + nombre;
        claveAQuien = "bosses.aquien." + nombre;
    }

    /// <summary>The guardian of a boss town, 0 to 4.</summary>
    public static PamperoNegro InvocarMini(KuvraMain m, int idx)
    {
        PerfilMini p = MINIS[Calc.Clamp(idx, 0, MINIS.Length - 1)];
        PamperoNegro b = Spawnear(m, angulo: 0f, rodeandoAlJugador: false);
        (b.claveNombre, b.claveAQuien) = (p.claveNombre, p.claveAQuien);
        b.vidaMax = b.vida = p.vida;
        b.esMini = true;
        b.monedasPremio = PREMIO_GUARDIAN;
        b.velMult = b.velBase = p.vel;
        b.casazoCdDuelo = b.cdBase = p.casazoCd;
        (b.telegrafoCasa, b.velProyectilBoss, b.escalaObjetivo) = (p.telegrafo, p.velProyectil, p.escala);
        b.Construir();

        m.Estruendo(0.9f, 1.1f, 8f);
        AudioKuvra.Trueno(0.8f);
        m.Anunciar(Idioma.F("bosses.entrada.guardian", b.nombre), 4f, prioritario: true);
        m.RetirarCazadores();
        return b;
    }

    /// <summary>Member i of a band. Whoever leads the band announces it.</summary>
    /// <param name="estilo">Grey and light, in flames, or colossal.</param>
    public static PamperoNegro InvocarBanda(
        KuvraMain m, int i, int total, float vidaMiembro, float vel, float casazoCd, float escala, int monedas, bool gira, int estilo)
    {
        float angulo = 360f / Math.Max(total, 1) * i;
        PamperoNegro b = Spawnear(m, angulo, gira);
        b.Llamarse("pampero");
        b.esMini = b.delAsalto = true;
        b.ligero = estilo == GRIS;
        b.esGira = gira;
        b.liberaObelisco = false;
        b.vidaMax = b.vida = vidaMiembro;
        b.velMult = b.velBase = vel;
        b.casazoCdDuelo = b.cdBase = casazoCd;
        b.monedasPremio = monedas;
        (b.telegrafoCasa, b.velProyectilBoss, b.escalaObjetivo) = (0.7f, 20f, escala);
        b.slotAngulo = angulo * Calc.RAD;
        b.agresivo = false;
        b.cejasEnLlamas = estilo == EN_LLAMAS;
        b.arcoiris = estilo == COLOSAL;
        b.pinta = ESTILOS[Calc.Clamp(estilo, 0, ESTILOS.Length - 1)];
        b.Construir();
        if (gira) b.obelisco = null;

        // One after the other, or all would throw at once.
        b.casazo.aspirarT = 0.9f * i;
        b.casazo.cdLanzar = 1.7f * i + 4f;
        return b;
    }

    public static PamperoNegro InvocarAsalto(KuvraMain m, int i, float vidaMiembro) =>
        InvocarBanda(m, i, AsaltoFinal.TOTAL, vidaMiembro, vel: 0.8f, casazoCd: 8.5f, escala: 4.6f, monedas: 0, gira: false, GRIS);

    /// <summary>The main boss: race, summoning, duel. No town sends him today.</summary>
    public static PamperoNegro Invocar(KuvraMain m)
    {
        PamperoNegro b = Spawnear(m, angulo: 0f, rodeandoAlJugador: false);
        b.Construir();
        m.Estruendo(1.2f, 1.6f, 10f);
        AudioKuvra.Trueno(1f);
        AudioKuvra.Ancestral();
        m.Anunciar(Idioma.T("bosses.entrada.pamperonegro"), 4f, prioritario: true);
        m.RetirarCazadores();
        return b;
    }

    /// <summary>Bolder with each comrade that has fallen.</summary>
    public void Envalentonar(int caidos)
    {
        velMult = velBase + 0.06f * caidos;
        casazoCdDuelo = MathF.Max(5f, cdBase - 0.6f * caidos);
    }

    /// <summary>A band member becomes the black storm in the middle of the fight. Nothing makes it so today.</summary>
    public void TransformarEnPamperoNegro(KuvraMain m)
    {
        if (fase == F_CAIDA) return;
        Llamarse("pamperonegro");
        monedasPremio = PREMIO_MAYOR;
        liberaObelisco = agresivo = true;
        delAsalto = false;
        escalaObjetivo = 5.6f;
        velMult = 1.1f;
        casazoCdDuelo = 5.5f;
        telegrafoCasa = 0.6f;
        velProyectilBoss = 22f;
        Repintar(BRASA);

        m.Estruendo(1.2f, 1.8f, 12f);
        m.HitStopPublico(0.2f);
        AudioKuvra.Trueno(1f);
        AudioKuvra.Ancestral();
        m.Anunciar(Idioma.T("bosses.entrada.transformacion"), 4f, prioritario: true);
        VfxKuvra.Soltar("Flash_star_ellow_purple", Node.Position + 4f * escala * Vector3.UnitY, 2.2f, 3f);
    }
}
