namespace Kuvra;

/// <summary>
/// What the storm can put on, as tables of pieces. A hat stands on y = 0 and looks along +z; an accessory lies round the
/// face's middle, whose eyes end at z = 2.18.
/// </summary>
static partial class Guardarropa
{
    enum Figura { Caja, Bola, Prisma }

    readonly record struct Pieza(string Nombre, Figura Figura, int Lados, int Anillos, Color Color, Vector3 Pos, Vector3 Tam, Quaternion Giro);

    // ── the words that the tables are written in: name, shape, colour, place, size, turn ──
    static Pieza Caja(string nombre, Color c, Vector3 pos, Vector3 tam, Vector3 giro = default, Vector3 despues = default) =>
        new(nombre, Figura.Caja, 0, 0, c, pos, tam, Turn.Euler(giro) * Turn.Euler(despues));

    static Pieza Bola(string nombre, int segmentos, int anillos, Color c, Vector3 pos, Vector3 tam, Vector3 giro = default) =>
        new(nombre, Figura.Bola, segmentos, anillos, c, pos, tam, Turn.Euler(giro));

    static Pieza Prisma(string nombre, int lados, Color c, Vector3 pos, Vector3 tam, Vector3 giro = default) =>
        new(nombre, Figura.Prisma, lados, 0, c, pos, tam, Turn.Euler(giro));

    /// <summary>One for the left side (-1) and one for the right (1).</summary>
    static Pieza[] Par(Func<float, Pieza> lado) => [lado(-1f), lado(1f)];

    static Pieza[] Serie(int n, Func<int, Pieza> pieza)
    {
        var todas = new Pieza[n];
        for (int k = 0; k < n; k++) todas[k] = pieza(k);
        return todas;
    }

    /// <summary>A place on a level circle.</summary>
    static Vector3 Ronda(float grados, float radio, float alto) =>
        new(radio * Calc.Cos(grados * Calc.RAD), alto, radio * Calc.Sin(grados * Calc.RAD));

    // ── by number of the option; 0 is nothing ───────────────────────────────
    static readonly Func<Pieza[]>[] SOMBREROS = [Gorrita, Galera, Gaucho, Corona, Boina, Mate, Casco, Bruja, Chef, Pirata];
    static readonly Func<Pieza[]>[] ACCESORIOS = [Sol, Nerd, Antifaz, Bigote, Monio, Parche, Monoculo];

    const int BOINA = 5;
    const float LADEO_BOINA = 8f;   // degrees: a beret sits to one side

    public static void PonerSombrero(Node raiz, int idx)
    {
        if (idx == BOINA) raiz = new Node("Cuerpo", raiz) { LocalEuler = new(0f, 0f, LADEO_BOINA) };
        Colgar(raiz, SOMBREROS, idx);
    }

    public static void PonerAccesorio(Node raiz, int idx) => Colgar(raiz, ACCESORIOS, idx);

    static void Colgar(Node raiz, Func<Pieza[]>[] modelos, int idx)
    {
        if (idx < 1 || idx > modelos.Length) return;
        foreach (Pieza p in modelos[idx - 1]())
        {
            Material mat = Fabrica.Lit(p.Color);
            Node n = p.Figura switch
            {
                Figura.Bola => Fabrica.Bola(p.Nombre, raiz, mat, false, p.Lados, p.Anillos, p.Pos, default, p.Tam),
                Figura.Prisma => Fabrica.Prisma(p.Nombre, raiz, mat, p.Lados, false, p.Pos, default, p.Tam),
                _ => Fabrica.CuboEdifSinSombra(p.Nombre, raiz, mat, p.Pos, default, p.Tam),
            };
            n.LocalRotation = p.Giro;
        }
    }
}
