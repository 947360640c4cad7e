using static Kuvra.Trozo;

namespace Kuvra;

// Cow, pig, sheep and dog.
public static partial class KuvraLowPoly
{
    /// <summary>The measures of a kind of animal, built with its front along +x.</summary>
    /// <param name="AltoModelo">How tall an imported model is made.</param>
    /// <param name="Lomo">Height of the middle of the body.</param>
    /// <param name="Cuerpo">Half sizes, like those of the head.</param>
    /// <param name="Pivote">Where the head sits: before the middle, in body lengths, and above it.</param>
    /// <param name="Nuca">Where the neck ends, seen from the head.</param>
    /// <param name="Patas">Front legs, hind legs, and how far apart, in body sizes.</param>
    /// <param name="Pezuna">How far the ankle and the hoof stand before the hip.</param>
    sealed record Cuadrupedo(
        string Tipo, float SeVeHasta, float AltoModelo,
        float Lomo, Vector3 Cuerpo, Vector3 Cabeza, Vector2 Pivote, Vector2 Nuca,
        float RadioPata, Vector3 Patas, Vector2 Pezuna)
    {
        public float Pata => Lomo - 0.72f * Cuerpo.Y;
    }

    static readonly Cuadrupedo[] CUADRUPEDOS =
    [
        new("Vaca", SeVeHasta: 120f, AltoModelo: 1.6f,
            Lomo: 1.02f, Cuerpo: V(0.92, 0.46, 0.42), Cabeza: V(0.24, 0.22, 0.20), Pivote: new(1.12f, 0.22f), Nuca: new(-0.34f, 0.16f),
            RadioPata: 0.085f, Patas: V(0.62, 0.70, 0.62), Pezuna: new(0.02f, 0.025f)),
        new("Chancho", SeVeHasta: 100f, AltoModelo: 0.72f,
            Lomo: 0.52f, Cuerpo: V(0.60, 0.36, 0.38), Cabeza: V(0.20, 0.19, 0.20), Pivote: new(1.02f, 0.02f), Nuca: new(-0.20f, 0.02f),
            RadioPata: 0.060f, Patas: V(0.58, 0.66, 0.62), Pezuna: new(0.02f, 0.025f)),
        new("Oveja", SeVeHasta: 100f, AltoModelo: 0.82f,
            Lomo: 0.66f, Cuerpo: V(0.54, 0.34, 0.34), Cabeza: V(0.17, 0.16, 0.14), Pivote: new(1.00f, 0.10f), Nuca: new(-0.22f, 0.08f),
            RadioPata: 0.048f, Patas: V(0.58, 0.66, 0.55), Pezuna: new(0.01f, 0.012f)),
        new("Perrito", SeVeHasta: 100f, AltoModelo: 0.52f,
            Lomo: 0.42f, Cuerpo: V(0.40, 0.21, 0.19), Cabeza: V(0.16, 0.15, 0.13), Pivote: new(1.05f, 0.14f), Nuca: new(-0.22f, 0.08f),
            RadioPata: 0.040f, Patas: V(0.58, 0.66, 0.55), Pezuna: new(0.01f, 0.012f)),
    ];

    static readonly Color ROSA = new(0.85f, 0.55f, 0.52f), PEZUNA = new(0.20f, 0.17f, 0.15f), OJO = new(0.06f, 0.06f, 0.07f);

    /// <summary>Coat, and the colour of spots, tufts and ears.</summary>
    static (Color pelaje, Color oscuro) Pelaje(string kind, int v)
    {
        Color claro = Rgb(0.93, 0.92, 0.86);
        Color uno = (kind, v) switch
        {
            ("Vaca", 0) => claro,
            ("Vaca", 1) => Rgb(0.66, 0.40, 0.24),
            ("Vaca", _) => Rgb(0.20, 0.19, 0.18),
            ("Chancho", 1) => Rgb(0.90, 0.66, 0.62),
            ("Chancho", _) => Rgb(0.86, 0.58, 0.55),
            ("Oveja", _) => Rgb(0.92, 0.90, 0.82),
            (_, 0) => Rgb(0.72, 0.46, 0.22),
            (_, 1) => Rgb(0.88, 0.83, 0.72),
            _ => Rgb(0.27, 0.25, 0.24),
        };
        return (uno, kind switch
        {
            "Vaca" => v == 0 ? Rgb(0.18, 0.17, 0.16) : claro,
            "Oveja" => Rgb(0.22, 0.19, 0.18),
            _ => uno * 0.62f,
        });
    }

    /// <summary>Fills the root of an animal: an imported model when there is one, else a body built here.</summary>
    public static void Creature(Node root, string kind, int variant)
    {
        Cuadrupedo e = CUADRUPEDOS.First(x => x.Tipo == kind);
        if (!PonerModeloAnimal(root, e)) ArmarAnimal(root, e, variant % 3);

        switch (kind)
        {
            case "Perrito": root.Add<PerroNPC>(); break;
            case "Vaca": root.Add<VacaNPC>(); break;
            default:
                var animal = root.Add<AnimalNPC>();
                (animal.velocidad, animal.radioCorral, animal.cabeceo) = kind == "Chancho" ? (0.45f, 4.5f, 10f) : (0.7f, 5f, 18f);
                break;
        }
        root.Tragable(kind);
        PropLOD.Poner(root, e.SeVeHasta);
    }

    /// <summary>Yaw that an imported model needs, degrees: the farm animals walk along their +x.</summary>
    public static float GiroModeloAnimal(string kind) => kind is "Vaca" or "Chancho" or "Oveja" ? 90f : 0f;

    static bool PonerModeloAnimal(Node root, Cuadrupedo e)
    {
        if (GeneradorPueblo.ModeloAnimal(e.Tipo) is not { } plantilla) return false;
        Texture? textura = Assets.Load<Texture>($"Modelos/Animales/{e.Tipo}LP_tex");
        if (GeneradorPueblo.EncajarModelo(plantilla, root, e.AltoModelo, 0f, "Cuerpo", textura) is not { } modelo) return false;

        modelo.LocalRotation = Turn.Yaw(GiroModeloAnimal(e.Tipo)) * modelo.LocalRotation;
        var dibujos = new List<MeshDrawer>();
        modelo.CollectTree(dibujos);
        if (dibujos.Count == 0) return true;
        Bounds caja = dibujos.Select(d => d.WorldBounds).Aggregate((a, b) => a.With(b));
        Vector3 pie = root.Position;
        modelo.Position += new Vector3(pie.X - caja.Center.X, pie.Y - caja.Min.Y, pie.Z - caja.Center.Z);
        return true;
    }

    static void ArmarAnimal(Node root, Cuadrupedo e, int v)
    {
        string clave = $"LP_animal2_{e.Tipo}{v}";
        var (pelaje, oscuro) = Pelaje(e.Tipo, v);
        Vector3 c = e.Cuerpo;

        Place("Cuerpo", root, Vector3.Zero, Cached(clave + "_torso", g => ArmarCuerpo(g, e, v, pelaje, oscuro)));
        Place("Cabeza", root, new(e.Pivote.X * c.X, e.Lomo + e.Pivote.Y, 0f), Cached(clave + "_cabeza", g => ArmarCabeza(g, e, v, pelaje, oscuro)));
        Mesh pata = Cached(clave + "_pata", g => ArmarPata(g, e, e.Tipo == "Oveja" ? oscuro : pelaje * 0.96f));
        for (int i = 0; i < 4; i++)
            Place("Pata" + i, root, new(c.X * ((i & 1) == 0 ? e.Patas.X : -e.Patas.Y), e.Pata, c.Z * (i < 2 ? e.Patas.Z : -e.Patas.Z)), pata);

        if (e.Tipo != "Perrito") return;
        Quaternion haciaZ = Turn.Yaw(-90f);   // dogs run along their +z
        foreach (Node parte in root)
        {
            parte.LocalPosition = haciaZ.Apply(parte.LocalPosition);
            parte.LocalRotation = haciaZ;
        }
    }
}
