using static Kuvra.Trozo;

namespace Kuvra;

public static partial class KuvraLowPoly
{
    /// <summary>The measures of a kind of animal, built with its front along +x.</summary>
    /// <param name="Lomo">Height of the middle of the body.</param>
    /// <param name="Cuerpo">Half sizes, like those of the head.</param>
    /// <param name="Pivote">Where the head sits: before the middle, in body lengths, and above it.</param>
    /// <param name="Nuca">Where the neck ends, seen from the head.</param>
    /// <param name="Patas">Front legs, hind legs, and how far apart, in body sizes.</param>
    sealed record Especie(
        string Tipo, float Lomo, Vector3 Cuerpo, float RadioPata, Vector3 Cabeza, Vector2 Pivote, Vector2 Nuca, Vector3 Patas, Vector2 Pezuna,
        float AltoModelo, int Clase, int Puntos, float SeVeHasta)
    {
        public float Pata => Lomo - 0.72f * Cuerpo.Y;
    }

    static readonly Especie[] ESPECIES =
    [
        new("Vaca", 1.02f, new(0.92f, 0.46f, 0.42f), 0.085f, new(0.24f, 0.22f, 0.20f), new(1.12f, 0.22f), new(-0.34f, 0.16f),
            new(0.62f, 0.7f, 0.62f), new(0.02f, 0.025f), 1.6f, 2, 40, 120f),
        new("Chancho", 0.52f, new(0.60f, 0.36f, 0.38f), 0.06f, new(0.20f, 0.19f, 0.20f), new(1.02f, 0.02f), new(-0.2f, 0.02f),
            new(0.58f, 0.66f, 0.62f), new(0.02f, 0.025f), 0.72f, 2, 30, 100f),
        new("Oveja", 0.66f, new(0.54f, 0.34f, 0.34f), 0.048f, new(0.17f, 0.16f, 0.14f), new(1f, 0.1f), new(-0.22f, 0.08f),
            new(0.58f, 0.66f, 0.55f), new(0.01f, 0.012f), 0.82f, 1, 25, 100f),
        new("Perrito", 0.42f, new(0.40f, 0.21f, 0.19f), 0.04f, new(0.16f, 0.15f, 0.13f), new(1.05f, 0.14f), new(-0.22f, 0.08f),
            new(0.58f, 0.66f, 0.55f), new(0.01f, 0.012f), 0.52f, 1, 20, 100f),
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
        Especie e = ESPECIES.First(x => x.Tipo == kind);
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
        root.Tragable(kind, e.Clase, e.Puntos, esMovil: true);
        PropLOD.Poner(root, e.SeVeHasta);
    }

    /// <summary>Yaw that an imported model needs, degrees: the farm animals walk along their +x.</summary>
    public static float GiroModeloAnimal(string kind) => kind is "Vaca" or "Chancho" or "Oveja" ? 90f : 0f;

    static bool PonerModeloAnimal(Node root, Especie e)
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

    static void ArmarAnimal(Node root, Especie e, int v)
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

    static void ArmarCuerpo(Geometry g, Especie e, int v, Color pelaje, Color oscuro)
    {
        float y = e.Lomo, sx = e.Cuerpo.X, sy = e.Cuerpo.Y, sz = e.Cuerpo.Z;
        g.Poner(
            Sup(Superficie.Liso),
            Copa(0, 10, -0.06, y, 0, sx, sy, sz, pelaje),
            Copa(1, 9, 0.62 * sx, y + 0.08 * sy, 0, 0.42 * sx, 0.92 * sy, 0.94 * sz, pelaje),
            Copa(2, 9, -0.66 * sx, y + 0.02 * sy, 0, 0.36 * sx, 0.86 * sy, 0.88 * sz, pelaje * 0.98f));

        switch (e.Tipo)
        {
            case "Vaca":
                double ubre = y - 0.95 * sy, cola = y + 0.55 * sy;
                g.Poner(
                [
                    Cubo(0, y + 0.62 * sy, 0, 1.5 * sx, 0.5 * sy, 1.2 * sz, pelaje),
                    .. v != 0 ? [Copa(4, 8, 0.05, y - 0.55 * sy, 0, 1.1 * sx, 0.14, 0.8 * sz, pelaje * 1.12f)] : Par(s =>
                    [
                        Copa(3, 7, -0.3, y + 0.06, 0.92 * s * sz, 0.34, 0.26, 0.09, oscuro),
                        Copa(5, 7, 0.34, y - 0.04, 0.9 * s * sz, 0.22, 0.2, 0.08, oscuro),
                    ]),
                    Copa(1, 7, -0.36, ubre, 0, 0.24, 0.17, 0.22, ROSA),
                    .. Par(i => Par(j => [Tubo(5, -0.36 + 0.08 * j, ubre - 0.1, 0.08 * i, -0.36 + 0.08 * j, ubre - 0.2, 0.08 * i, 0.025, ROSA, 0.02)])),
                    Tubo(6, -0.85 * sx, cola, 0, -sx - 0.1, cola - 0.55, 0.02, 0.03, pelaje, 0.022),   // grows out of the rump
                    Copa(0, 6, -sx - 0.1, cola - 0.62, 0.02, 0.06, 0.11, 0.06, oscuro),
                ]);
                break;
            case "Chancho":
                g.Poner(Copa(3, 9, 0, y - 0.38 * sy, 0, 0.95 * sx, 0.7 * sy, sz, pelaje * 1.02f));
                for (int k = 0; k < 8; k++) g.Beam(Rulo(k), Rulo(k + 1), 0.02f, ROSA, 5, -1f);
                Vector3 Rulo(int k) => V(-1.02 * sx - 0.02 - 0.012 * k, y + 0.1 + 0.07 * Calc.Sin(0.75f * k), 0.07 * Calc.Cos(0.75f * k) - 0.07);
                break;
            case "Oveja":
                g.Poner(
                [
                    .. Serie(9, k =>
                    {
                        double x = sx * (0.22 * k - 0.85);
                        int impar = k & 1;
                        Trozo lana = Copa(k, 7, x, y + 0.55 * sy + 0.05 * impar, 0.55 * sz * (k % 3 - 1), 0.2, 0.16, 0.2, pelaje * (1f + 0.04f * impar));
                        return impar == 1 ? [lana] : [lana, Copa(k + 3, 6, x, y - 0.1 * sy, (k % 4 == 0 ? 0.95 : -0.95) * sz, 0.17, 0.15, 0.12, pelaje * 0.97f)];
                    }),
                    Copa(0, 6, -sx, y + 0.02, 0, 0.07, 0.12, 0.06, oscuro),
                ]);
                break;
            default:
                double rabo = y + 0.45 * sy;
                g.Poner(
                    Copa(2, 7, 0.55 * sx, y - 0.25 * sy, 0, 0.36 * sx, 0.75 * sy, 0.9 * sz, pelaje * 1.05f),
                    Tubo(6, -sx, rabo, 0, -sx - 0.12, rabo + 0.2, 0, 0.035, pelaje, 0.03),
                    Tubo(6, -sx - 0.12, rabo + 0.2, 0, -sx - 0.14, rabo + 0.34, 0.03, 0.03, oscuro, 0.018),
                    Tubo(8, 0.78 * sx, y + 0.02, -0.6 * sz, 0.78 * sx, y + 0.02, 0.6 * sz, 0.05, Rgb(0.8, 0.2, 0.18)));
                break;
        }
    }

    static void ArmarCabeza(Geometry g, Especie e, int v, Color pelaje, Color oscuro)
    {
        float hx = e.Cabeza.X, hy = e.Cabeza.Y, hz = e.Cabeza.Z, m = 0.9f * hx;
        bool vaca = e.Tipo == "Vaca", oveja = e.Tipo == "Oveja", perro = e.Tipo == "Perrito";
        Color cara = oveja ? oscuro : pelaje;
        g.Poner(
            Sup(Superficie.Liso),
            Tubo(7, 0, 0, 0, e.Nuca.X, -e.Nuca.Y, 0, 0.72 * hy, pelaje, 0.85 * hy),
            Copa(1, 8, 0, 0, 0, hx, hy, hz, cara));

        if (e.Tipo == "Chancho")
            g.Poner(
            [
                Tubo(8, 0.6 * m, -0.02, 0, 1.35 * m, -0.03, 0, 0.55 * hy, pelaje, 0.5 * hy),
                Copa(0, 8, 1.38 * m, -0.03, 0, 0.025, 0.5 * hy, 0.5 * hy, ROSA * 0.9f),
                .. Par(s => [Copa(0, 5, 1.4 * m, -0.02, 0.04 * s, 0.012, 0.022, 0.018, oscuro * 0.7f)]),
            ]);
        else
            g.Poner(
                Copa(2, 8, m, -0.06, 0, 0.62 * hx, 0.52 * hy, 0.78 * hz, vaca ? ROSA : oveja ? oscuro * 1.1f : cara * 0.9f),
                Copa(0, 6, 1.55 * m, -0.03, 0, 0.035, 0.03, 0.04, perro ? OJO : ROSA * 0.8f));
        if (vaca) g.Poner(Par(s => [Copa(0, 5, 1.45 * m, -0.07, 0.06 * s, 0.012, 0.02, 0.02, oscuro * 0.6f)]));

        // The skull is no ball: farther out the eyes would float beside it.
        g.Poner(Par(s =>
        [
            Copa(0, 6, 0.55 * hx, 0.2 * hy, 0.72 * s * hz, 0.03, 0.032, 0.022, Color.White),
            Copa(0, 5, 0.62 * hx, 0.2 * hy, 0.80 * s * hz, 0.016, 0.02, 0.012, OJO),
        ]));
        g.Poner(Par(s =>
        [
            e.Tipo switch   // ears
            {
                "Perrito" => Copa(2, 5, -0.15 * hx, 0.35 * hy, 0.95 * s * hz, 0.06, 0.13, 0.035, oscuro),
                "Chancho" => Copa(2, 5, -0.05 * hx, 0.8 * hy, 0.7 * s * hz, 0.09, 0.1, 0.03, pelaje * 0.92f),
                "Vaca" => Copa(2, 6, -0.3 * hx, 0.45 * hy, 1.35 * s * hz, 0.12, 0.05, 0.06, cara),
                _ => Copa(2, 5, -0.25 * hx, 0.45 * hy, 1.15 * s * hz, 0.08, 0.045, 0.045, oscuro),
            },
        ]));

        if (vaca)
        {
            Color cuerno = Rgb(0.9, 0.86, 0.72);
            for (int s = -1; s <= 1; s += 2)
            {
                Vector3 a = V(-0.35 * hx, 0.85 * hy, 0.55 * s * hz), b = a + V(-0.02, 0.1, 0.11 * s), c = b + V(0.03, 0.11, 0.03 * s);
                g.Beam(a, b, 0.035f, cuerno, 6, 0.028f);
                g.Beam(b, c, 0.028f, cuerno, 6, 0.012f);
            }
            g.Poner(Copa(4, 7, -0.25 * hx, 0.75 * hy, 0, 0.6 * hx, 0.06, 0.7 * hz, v == 1 ? pelaje * 0.9f : oscuro));
        }
        if (oveja) g.Poner(Copa(3, 7, -0.3 * hx, 0.7 * hy, 0, 0.75 * hx, 0.09, 0.95 * hz, pelaje));
    }

    static void ArmarPata(Geometry g, Especie e, Color color)
    {
        float largo = e.Pata, r = e.RadioPata;
        g.Poner(
            Sup(Superficie.Liso),
            Tubo(6, 0, 0.45 * e.Cuerpo.Y, 0, 0, -0.5 * largo, 0, r, color, 0.72 * r),   // from inside the round belly
            Tubo(6, 0, -0.5 * largo, 0, e.Pezuna.X, 0.045 - largo, 0, 0.72 * r, color * 0.95f, 0.6 * r),
            Copa(1, 6, e.Pezuna.Y, 0.032 - largo, 0, 1.1 * r, 0.032, r, PEZUNA));
    }
}
