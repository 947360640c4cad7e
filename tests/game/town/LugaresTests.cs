using Xunit;

namespace Kuvra.Tests;

/// <summary>Where things stand and lie in the towns of the campaign. Each town is built once and asked everything.</summary>
public class LugaresTests
{
    const float ROCE = 0.8f;   // metres: eaves, crowns and turned corners may reach over something else

    readonly record struct Cosa(string Nombre, Vector3 Lugar, Bounds Caja, int Clase = 0)
    {
        public override string ToString() => $"{Nombre} ({Lugar.X:0.0}, {Lugar.Z:0.0})";
    }

    /// <summary>Town, built of boxes, stop of the tour: the fourth has the only river with ponds.</summary>
    public static TheoryData<int, bool, int> Pueblos =>
        [.. Enumerable.Range(1, 60).Select(n => (n, false, 0)), (4, true, 0), (8, true, 0), (14, true, 0), (1, false, 4)];

    [Theory, MemberData(nameof(Pueblos))]
    public void Everything_has_a_place_of_its_own(int pueblo, bool deBloques, int parada)
    {
        Prefs.Set("kuvra_hornear", 0);   // merged pieces have no bounds of their own
        Node mundo = PuebloTests.Construir(pueblo, deBloques, parada);
        var dibujos = new List<MeshDrawer>();
        mundo.CollectTree(dibujos);
        var piezas = dibujos.Where(d => d.Mesh.Alive()).ToLookup(d => d.Node.Name, d => new Cosa(d.Node.Name, d.Node.Position, d.WorldBounds));
        Cosa[] Llamadas(params string[] nombres) => [.. nombres.SelectMany(n => piezas[n])];
        Cosa[] Enteras(params string[] nombres) => [.. Llamadas(nombres).Select(c => c with { Clase = 3 })];

        Succionable[] quietos = [.. Succionable.Todos.Where(s => s.Alive() && !s.esMovil)];
        Cosa[] calles = Llamadas("CalleH", "CalleV", "CalleUnica");
        Cosa[] veredas = Llamadas("VeredaH1", "VeredaH2", "VeredaV1", "VeredaV2");

        // Lamp columns, lights, signs and hydrants of the crossings have places of their own, which a wide dirt road reaches. Bridges are streets.
        string[] deLaCalle = ["Poste", "Semaforo", "Cartel", "Hidrante", "Puente"];
        Cosa[] sueltos = [.. quietos.Where(s => s.Node.Parent == mundo && !deLaCalle.Contains(s.tipo)).Select(Medir)];
        Cosa[] edificios = [.. quietos.Where(s => s.tipo is not ("Grua" or "Poste" or "Farol" or "Valla")).Select(Medir)];
        Cosa[] animales = [.. Succionable.Todos.Where(s => s.Alive() && s.tipo is "Vaca" or "Oveja" or "Chancho").Select(Medir)];
        string[] paseos = ["CespedPlaza", "PaseoNorteSur", "PaseoEsteOeste", "SenderoX", "SenderoZ", "SenderoVecinal", "Veredon"];
        string[] faltas =
        [
            .. DentroDeEdificios(edificios),
            .. Encima(animales, [.. edificios.Where(e => e.Clase >= 3 && e.Nombre != "Botin")]),   // people and animals walk through the loot
            .. Encima([.. edificios.Where(e => e.Nombre is "Granero" or "Casa")], Llamadas("PaloC")),
            .. Encima([.. quietos.Where(s => s.tipo == "Garaje").SelectMany(Puertas)], [.. edificios.Where(e => e.Nombre == "Garaje")]),
            .. Encima(sueltos, Llamadas(paseos)),
            .. Encima([.. quietos.Where(s => s.tipo == "Poste").Select(Medir)], Llamadas("TorreGr")),
            .. Encima(Enteras("SendaX", "SendaZ"), Llamadas("Baranda")),
            .. Encima(Enteras("Fondo"), veredas),
            .. Encima(sueltos, calles),
            .. GeneradorPueblo.BotinActual is { } botin ? EnElBotin(sueltos, Medir(botin)) : [],
            .. Encima([.. quietos.Where(s => s.tipo is not ("Farol" or "Arco")).Select(Medir)], Llamadas("Polvo", "CorteCesped")),
            .. Llamadas("SendaX", "SendaZ", "LineaCalle", "Cordon").Concat(veredas).Where(EnElLago).Select(p => $"{p} on the lake"),
            .. piezas.Contains("Cordon") ? CallesSinVereda(calles, veredas) : [],
            .. Encima(Flores(mundo), Llamadas("CorteCesped", "Polvo", "Veredon", "Losa", "SenderoX", "SenderoZ", "SenderoVecinal", "PaseoPerimetral")),
        ];
        Assert.True(faltas.Length == 0, $"{faltas.Length}: " + string.Join("\n", faltas.Take(12)));
    }

    /// <summary>The loot is measured without the gems that circle it.</summary>
    static Cosa Medir(Succionable s)
    {
        if (s.Node.Child("AnilloBotin") is { } anillo) anillo.Active = false;
        GeneradorPueblo.CajaEnMundo(s.Node, conInactivos: s != GeneradorPueblo.BotinActual, out Bounds caja);
        return new(s.tipo, s.Node.Position, caja, s.clase);
    }

    /// <summary>A step before either door of a garage.</summary>
    static IEnumerable<Cosa> Puertas(Succionable garaje) =>
        from lado in (int[])[1, -1]
        select new Cosa("door", garaje.Node.Position + (0.6f + 2.7f * lado) * garaje.Node.Forward, default);

    /// <summary>Some of the lowest corners of the one mesh that holds all wild flowers.</summary>
    static Cosa[] Flores(Node mundo) =>
        [.. (mundo.Child("FloresYPastoLowPoly")?.Get<MeshDrawer>()?.Mesh?.Positions ?? []).Where(p => p.Y < 0.03f).Where((_, i) => i % 50 == 0)
            .Select(p => new Cosa("flower", p, default))];

    /// <summary>A small thing counts by its foot, a large one by its box.</summary>
    static bool Pisa(Cosa cosa, Bounds b, float margen)
    {
        Vector3 min = cosa.Clase < 3 ? cosa.Lugar : cosa.Caja.Min, max = cosa.Clase < 3 ? cosa.Lugar : cosa.Caja.Max;
        return max.X > b.Min.X + margen && min.X < b.Max.X - margen && max.Z > b.Min.Z + margen && min.Z < b.Max.Z - margen;
    }

    static IEnumerable<string> DentroDeEdificios(Cosa[] cosas) =>
        from casa in cosas
        where casa.Clase >= 3
        from otra in cosas
        where otra != casa && otra.Caja.Min.Y <= 1f && Pisa(otra, casa.Caja, ROCE)
        select $"{otra} in {casa}";

    /// <summary>Everybody looks at the loot: here small things count by their box too.</summary>
    static IEnumerable<string> EnElBotin(Cosa[] cosas, Cosa botin) =>
        cosas.Where(c => c != botin && Pisa(c with { Clase = 3 }, botin.Caja, 0.1f)).Select(c => $"{c} in {botin}");

    static IEnumerable<string> Encima(Cosa[] cosas, Cosa[] suelos) =>
        from cosa in cosas
        from suelo in suelos
        where Pisa(cosa, suelo.Caja, cosa.Clase < 3 ? 0f : ROCE / 2f)
        select $"{cosa} on {suelo}";

    static bool EnElLago(Cosa p)
    {
        if (!GeneradorPueblo.HayLago) return false;
        Vector3 borde = new(0.13f);   // a kerb may be the very edge of the water
        for (float t = 0f; t <= 1f; t += 0.0625f)
        {
            Vector3 q = Vector3.Lerp(p.Caja.Min + borde, p.Caja.Max - borde, t);
            if (GeneradorPueblo.EsAguaEnMundo(q.X, q.Z)) return true;
        }
        return EnRectanguloDelLago(p.Lugar);
    }

    static bool EnRectanguloDelLago(Vector3 p) =>
        GeneradorPueblo.HayLago && p.X > GeneradorPueblo.LagoX0 && p.X < GeneradorPueblo.LagoX1 && p.Z > GeneradorPueblo.LagoZ0 && p.Z < GeneradorPueblo.LagoZ1;

    /// <summary>Every block away from the lake has a sidewalk wherever a street passes it.</summary>
    static IEnumerable<string> CallesSinVereda(Cosa[] calles, Cosa[] veredas)
    {
        int r = GeneradorPueblo.radioActual;
        for (int gx = -r; gx <= r; gx++)
            for (int gz = -r; gz <= r; gz++)
                foreach (Vector3 lado in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ])
                {
                    Vector3 centro = GeneradorPueblo.PASO * new Vector3(gx, 0f, gz);
                    Cosa calle = new("street", centro + 12f * lado, default), vereda = new("sidewalk", centro + 8.2f * lado, default);
                    if (!EnRectanguloDelLago(centro) && calles.Any(c => Pisa(calle, c.Caja, 0f)) && !veredas.Any(v => Pisa(vereda, v.Caja, 0f)))
                        yield return $"no {vereda}";
                }
    }
}
