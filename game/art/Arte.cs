namespace Kuvra;

/// <summary>Everything that we draw in code stands here under its asset path. A file at the same path replaces it.</summary>
public static class Arte
{
    static readonly List<string> rutas = [];

    /// <summary>Paths of all pictures of the interface.</summary>
    public static IReadOnlyList<string> Rutas => rutas;

    public static void Registrar()
    {
        Efectos.Registrar();
        if (rutas.Count > 0) return;   // pictures that were drawn once stay

        Assets.Register("gui_skin", () => "plano");
        Anotar("Texturas/UI/Pulido/panel_cartoon", PanelCartoon.Hoja);
        Anotar("Texturas/UI/Pulido/iconos_cartoon", IconosCartoon.Hoja);
        foreach (string tipo in IconosPueblo.Tipos)
        {
            Anotar("Texturas/Iconos/icono_" + tipo, () => IconosPueblo.Ficha(tipo, Clase(tipo)));
            Anotar("Texturas/UI/Juguetes/" + tipo, () => IconosPueblo.Suelto(tipo));
        }
    }

    static void Anotar(string ruta, Func<Texture> pintar)
    {
        rutas.Add(ruta);
        Assets.Register(ruta, pintar);
    }

    /// <summary>Types are written with capitals in the campaign, and without in paths.</summary>
    static int Clase(string tipo) => Campania.ClaseDe(tipo == "tanqueagua" ? "TanqueAgua" : char.ToUpperInvariant(tipo[0]) + tipo[1..]);
}
