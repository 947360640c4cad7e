namespace Kuvra;

static partial class Guardarropa
{
    static Pieza[] Gorrita()
    {
        Color rojo = new(0.85f, 0.2f, 0.2f), bordo = new(0.62f, 0.12f, 0.14f), crema = new(0.97f, 0.93f, 0.84f), azul = new(0.2f, 0.3f, 0.55f);
        return
        [
            Bola("Copa", 8, 5, rojo, new(0f, 0.62f, 0f), new(3.4f, 1.9f, 3.4f)),
            .. Serie(4, k => Bola($"Costura{k}", 6, 5, bordo, new(0f, 0.62f, 0f), new(0.2f, 1.96f, 3.46f), new(0f, 45f * k, 0f))),
            Bola("Boton", 6, 4, azul, new(0f, 1.66f, 0f), new(0.5f, 0.32f, 0.5f)),
            Caja("Visera", bordo, new(0f, 0.26f, 2.25f), new(2.8f, 0.2f, 1.7f), new(10f, 0f, 0f)),
            Caja("ViseraPunta", bordo, new(0f, 0.1f, 3.1f), new(2.5f, 0.18f, 0.9f), new(17f, 0f, 0f)),
            Caja("Parche", crema, new(0f, 0.85f, 1.42f), new(1.1f, 0.75f, 0.14f), new(-18f, 0f, 0f)),
            Caja("Logo", azul, new(0f, 0.86f, 1.52f), new(0.36f, 0.36f, 0.12f), new(-18f, 0f, 45f)),
        ];
    }

    static Pieza[] Galera()
    {
        Color negro = new(0.15f, 0.15f, 0.19f), gris = new(0.28f, 0.28f, 0.35f), rojo = new(0.85f, 0.22f, 0.2f), oro = new(1f, 0.8f, 0.2f);
        return
        [
            Prisma("AlaBase", 12, negro, new(0f, 0.12f, 0f), new(5.1f, 0.12f, 5.1f)),
            Prisma("AlaLabio", 12, gris, new(0f, 0.32f, 0f), new(4.5f, 0.11f, 4.5f)),
            Prisma("CopaBaja", 10, negro, new(0f, 1.55f, 0f), new(2.9f, 1.15f, 2.9f)),
            Prisma("CopaAlta", 10, negro, new(0f, 3.05f, 0f), new(3.25f, 0.55f, 3.25f)),
            Prisma("Tapa", 10, gris, new(0f, 3.66f, 0f), new(3.3f, 0.1f, 3.3f)),
            Prisma("Cinta", 10, rojo, new(0f, 0.72f, 0f), new(3f, 0.3f, 3f)),
            Caja("Hebilla", oro, new(0f, 0.72f, 1.48f), new(0.55f, 0.45f, 0.14f)),
            Caja("HebillaHueco", negro, new(0f, 0.72f, 1.56f), new(0.28f, 0.22f, 0.1f)),
            Caja("Brillo", gris, new(-1.28f, 1.75f, 0.55f), new(0.22f, 1.35f, 0.1f), new(0f, 25f, 0f)),
            Caja("Brillo2", gris, new(-1.3f, 3.02f, 0.56f), new(0.18f, 0.5f, 0.1f), new(0f, 25f, 0f)),
        ];
    }

    static Pieza[] Gaucho()
    {
        Color marron = new(0.44f, 0.29f, 0.15f), marronOscuro = new(0.33f, 0.21f, 0.11f), cuero = new(0.62f, 0.44f, 0.24f), casiNegro = new(0.14f, 0.12f, 0.1f);
        return
        [
            Prisma("Ala0", 12, marron, new(0f, 0.44f, 0f), new(3.6f, 0.11f, 3.6f)),
            Prisma("Ala1", 12, marronOscuro, new(0f, 0.3f, 0f), new(4.7f, 0.1f, 4.7f)),
            Prisma("Ala2", 12, marron, new(0f, 0.16f, 0f), new(5.8f, 0.09f, 5.8f)),
            Prisma("Copa", 10, marron, new(0f, 0.85f, 0f), new(2.7f, 0.5f, 2.7f)),
            Prisma("CopaBorde", 10, marronOscuro, new(0f, 1.38f, 0f), new(2.72f, 0.1f, 2.72f)),
            Prisma("CopaTapa", 10, marronOscuro, new(0f, 1.22f, 0f), new(2.35f, 0.1f, 2.35f)),
            .. Serie(10, k => Caja($"Trenza{k}", k % 2 == 0 ? cuero : casiNegro, Ronda(36f * k, 1.34f, 0.72f), new(0.52f, 0.3f, 0.24f), new(0f, -36f * k, k % 2 == 0 ? 14f : -14f))),
            Caja("Tiento0", cuero, new(2.35f, -0.35f, 0.5f), new(0.14f, 1f, 0.14f), new(0f, 0f, 14f)),
            Caja("Tiento1", cuero, new(2.62f, -1.25f, 0.5f), new(0.13f, 0.9f, 0.13f), new(0f, 0f, 8f)),
            Bola("Nudo", 6, 4, casiNegro, new(2.48f, -0.82f, 0.5f), new(0.34f, 0.3f, 0.34f)),
        ];
    }

    static Pieza[] Corona()
    {
        Color oro = new(1f, 0.78f, 0.15f), oroViejo = new(0.72f, 0.5f, 0.08f), terciopelo = new(0.62f, 0.1f, 0.14f);
        Color[] joyas = [new(0.9f, 0.15f, 0.2f), new(0.15f, 0.65f, 0.35f), new(0.2f, 0.4f, 0.9f)];
        return
        [
            Prisma("Reborde", 8, oroViejo, new(0f, 0.12f, 0f), new(3.7f, 0.14f, 3.7f)),
            Prisma("Aro", 8, oro, new(0f, 0.62f, 0f), new(3.5f, 0.42f, 3.5f)),
            Bola("Terciopelo", 8, 4, terciopelo, new(0f, 1.05f, 0f), new(3f, 1f, 3f)),
            .. Serie(5, k => Caja($"Pico{k}", oro, Ronda(72f * k, 1.62f, 1.42f), new(0.62f, 0.62f, 0.22f), new(0f, 90f - 72f * k, 0f), new(0f, 0f, 45f))),
            .. Serie(5, k => Bola($"Joya{k}", 6, 4, joyas[k % 3], Ronda(72f * k, 1.6524f, 2.02f), new(0.32f))),
            Bola("RubiFrente", 6, 4, joyas[0], new(0f, 0.62f, 1.8f), new(0.55f, 0.45f, 0.3f)),
            Caja("Engarce", oroViejo, new(0f, 0.62f, 1.7f), new(0.5f, 0.5f, 0.14f), new(0f, 0f, 45f)),
        ];
    }

    static Pieza[] Boina()
    {
        Color vino = new(0.55f, 0.16f, 0.22f), vinoOscuro = new(0.38f, 0.1f, 0.15f), crema = new(0.92f, 0.82f, 0.66f);
        return
        [
            Bola("Disco", 8, 4, vino, new(0f, 0.48f, 0f), new(4.3f, 1.15f, 4.3f)),
            Bola("Caida", 8, 4, vinoOscuro, new(1.15f, 0.3f, 0f), new(2.7f, 0.85f, 3.1f)),
            Prisma("Borde", 12, vinoOscuro, new(0f, 0.1f, 0f), new(3.3f, 0.16f, 3.3f)),
            .. Serie(6, k => Caja($"Costura{k}", k % 2 == 0 ? crema : vinoOscuro, Ronda(60f * k, 1.05f, 0.98f), new(1.5f, 0.07f, 0.12f), new(0f, -60f * k, 0f), new(0f, 0f, -14f))),
            Caja("Rabito", vinoOscuro, new(0f, 1.3f, 0f), new(0.2f, 0.45f, 0.2f)),
            Bola("Nudito", 6, 4, crema, new(0f, 1.58f, 0f), new(0.36f, 0.28f, 0.36f)),
        ];
    }

    static Pieza[] Mate()
    {
        Color calabaza = new(0.55f, 0.36f, 0.18f), calabazaOscura = new(0.42f, 0.26f, 0.12f), metal = new(0.62f, 0.65f, 0.71f), metalOscuro = new(0.48f, 0.51f, 0.57f), yerbaOscura = new(0.3f, 0.48f, 0.18f), yerbaClara = new(0.42f, 0.6f, 0.24f), boquilla = new(1f, 0.82f, 0.3f);
        return
        [
            Bola("Panza", 8, 5, calabaza, new(0f, 1.05f, 0f), new(3.4f, 2.3f, 3.4f)),
            Bola("Cuello", 8, 4, calabaza, new(0f, 2.35f, 0f), new(2.35f, 1.1f, 2.35f)),
            Prisma("Base", 8, calabazaOscura, new(0f, 0.12f, 0f), new(1.9f, 0.16f, 1.9f)),
            Prisma("Virola", 10, metal, new(0f, 2.82f, 0f), new(2.1f, 0.22f, 2.1f)),
            Prisma("Faja", 10, metal, new(0f, 1.45f, 0f), new(3.32f, 0.1f, 3.32f)),
            .. Serie(7, k => Caja($"Yerba{k}", k % 2 == 0 ? yerbaOscura : yerbaClara, Ronda(51.4f * k, k % 3 == 0 ? 0.25f : 0.62f, 2.95f + 0.1f * (k % 2)), new(0.34f, 0.2f, 0.34f), new(17f * k, 31f * k, 0f))),
            Caja("Bombilla0", metal, new(0.62f, 3.55f, 0f), new(0.18f, 1.7f, 0.18f), new(0f, 0f, -26f)),
            Caja("Bombilla1", metal, new(1.18f, 4.65f, 0f), new(0.16f, 1f, 0.16f), new(0f, 0f, -20f)),
            Bola("Boquilla", 6, 4, boquilla, new(1.38f, 5.18f, 0f), new(0.4f, 0.28f, 0.4f)),
            Bola("PicoBombilla", 6, 4, metalOscuro, new(0.28f, 2.92f, 0f), new(0.5f, 0.24f, 0.5f)),
            .. Serie(4, k => Caja($"Tallado{k}", calabazaOscura, Ronda(90f * k, 1.62f, 1.05f), new(0.5f, 0.5f, 0.14f), new(0f, 90f - 90f * k, 0f), new(0f, 0f, 45f))),
        ];
    }

    static Pieza[] Casco()
    {
        Color naranja = new(1f, 0.55f, 0.1f), naranjaOscuro = new(0.8f, 0.4f, 0.06f), blanco = new(0.95f, 0.95f, 0.9f), remache = new(0.55f, 0.57f, 0.6f), amarillo = new(0.95f, 0.85f, 0.15f);
        return
        [
            Prisma("Ala", 12, naranjaOscuro, new(0f, 0.22f, 0f), new(4.2f, 0.22f, 4.2f)),
            Bola("Cupula", 8, 5, naranja, new(0f, 0.85f, 0f), new(3.5f, 2.2f, 3.5f)),
            .. Serie(3, k => Bola($"Nervadura{k}", 6, 5, naranjaOscuro, new(0f, 0.85f, 0f), new(0.24f, 2.26f, 3.56f), new(0f, 30f * k - 30f, 0f))),
            Prisma("Franja", 12, blanco, new(0f, 0.6f, 0f), new(3.56f, 0.26f, 3.56f)),
            Caja("Visera", naranja, new(0f, 0.32f, 2.15f), new(2.4f, 0.18f, 1f), new(12f, 0f, 0f)),
            .. Serie(6, k => Bola($"Remache{k}", 6, 4, remache, Ronda(60f * k + 30f, 1.78f, 0.6f), new(0.16f))),
            Caja("Logo", amarillo, new(0f, 1.05f, 1.62f), new(0.42f, 0.42f, 0.12f), new(-14f, 0f, 45f)),
            .. Par(s => Caja("Orejera", naranjaOscuro, new(1.72f * s, 0.28f, 0f), new(0.24f, 0.55f, 0.9f), new(0f, 0f, -10f * s))),
        ];
    }

    static Pieza[] Bruja()
    {
        Color violeta = new(0.36f, 0.16f, 0.55f), violetaOscuro = new(0.24f, 0.1f, 0.38f), oro = new(1f, 0.8f, 0.2f), lila = new(0.48f, 0.26f, 0.68f);
        return
        [
            Prisma("Ala", 12, violeta, new(0f, 0.14f, 0f), new(5.4f, 0.16f, 5.4f)),
            Prisma("AlaBorde", 12, violetaOscuro, new(0f, 0.28f, 0f), new(4.6f, 0.1f, 4.6f)),
            .. Serie(8, k => Caja($"Onda{k}", k % 2 == 0 ? violeta : violetaOscuro, Ronda(45f * k + 22.5f, 2.55f, k % 2 == 0 ? 0.3f : 0.1f), new(1.55f, 0.14f, 0.55f), new(0f, 67.5f - 45f * k, 0f), new(0f, 0f, k % 2 == 0 ? 7f : -5f))),
            Prisma("Tramo0", 8, violeta, new(0f, 1.05f, 0f), new(3f, 1.5f, 3f)),
            Prisma("Tramo1", 8, violeta, new(0.18f, 2.35f, 0f), new(2f, 1.3f, 2f), new(0f, 0f, -7f)),
            Prisma("Tramo2", 8, violetaOscuro, new(0.58f, 3.45f, 0f), new(1.2f, 1.1f, 1.2f), new(0f, 0f, -22f)),
            Bola("Punta", 6, 4, violetaOscuro, new(1.2f, 4.1f, 0f), new(0.62f, 0.5f, 0.62f)),
            Prisma("Cinta", 8, violetaOscuro, new(0f, 0.62f, 0f), new(3.1f, 0.3f, 3.1f)),
            Caja("Hebilla", oro, new(0f, 0.62f, 1.52f), new(0.55f, 0.45f, 0.14f)),
            Caja("HebillaHueco", violetaOscuro, new(0f, 0.62f, 1.6f), new(0.26f, 0.2f, 0.1f)),
            .. Serie(3, k => Caja($"Estrella{k}", oro, Ronda(110f * k + 40f, 1.95f, 0.36f), new(0.32f, 0.32f, 0.1f), new(90f, 50f - 110f * k, 0f), new(0f, 0f, 45f))),
            Bola("Luna", 6, 4, oro, new(0.55f, 1.65f, 1.18f), new(0.44f, 0.44f, 0.14f)),
            Bola("LunaMordida", 6, 4, violeta, new(0.68f, 1.74f, 1.24f), new(0.32f, 0.32f, 0.14f)),
            Caja("Parche", lila, new(-1.05f, 1.15f, 0.85f), new(0.62f, 0.62f, 0.1f), new(0f, 38f, 8f)),
            .. Serie(2, k => Caja($"Puntada{k}", violetaOscuro, new(-1.05f, 1.48f - 0.66f * k, 0.88f), new(0.3f, 0.06f, 0.11f), new(0f, 38f, 90f))),
        ];
    }

    static Pieza[] Chef()
    {
        Color blanco = new(0.97f, 0.96f, 0.94f), gris = new(0.89f, 0.89f, 0.9f);
        return
        [
            Prisma("Banda", 12, blanco, new(0f, 0.62f, 0f), new(2.9f, 1.15f, 2.9f)),
            Bola("Globo", 9, 6, blanco, new(0f, 2.8f, 0f), new(4.5f, 3.1f, 4.5f), new(0f, 0f, -6f)),
            Bola("Lobulo0", 8, 5, blanco, new(-1.1f, 3.45f, 0.4f), new(2.4f, 2f, 2.4f)),
            Bola("Lobulo1", 8, 5, blanco, new(1f, 3.25f, -0.5f), new(2.2f, 1.9f, 2.2f)),
            Bola("Lobulo2", 7, 4, blanco, new(0.3f, 3.8f, 0.7f), new(1.9f, 1.7f, 1.9f)),
            .. Serie(10, k => Caja($"Pliegue{k}", k % 2 == 0 ? blanco : gris, Ronda(36f * k, 1.48f, 1.7f), new(0.55f, 1.7f, 0.34f), new(0f, 90f - 36f * k, 0f), new(8f, 0f, 0f))),
        ];
    }

    static Pieza[] Pirata()
    {
        Color negro = new(0.13f, 0.13f, 0.16f), gris = new(0.24f, 0.24f, 0.29f), oro = new(1f, 0.8f, 0.25f);
        Color hueso = new(0.95f, 0.93f, 0.86f), rojo = new(0.85f, 0.18f, 0.2f), bordo = new(0.62f, 0.1f, 0.13f);
        Vector3 ala = new(-22f, 0f, 0f);
        return
        [
            Bola("Copa", 8, 4, negro, new(0f, 0.7f, 0f), new(3.2f, 1.7f, 3.2f)),
            Prisma("Base", 10, gris, new(0f, 0.16f, 0f), new(3.6f, 0.2f, 3.6f)),

            // Three corners, and between them three slabs a side with a golden trim.
            .. Serie(9, k =>
            {
                float t = 120f * (k / 3) + 90f + 33f * (k % 3 - 1);
                return Caja($"Ala{k / 3}_{k % 3 - 1}", negro, Ronda(t, 1.78f, 1f), new(k % 3 == 1 ? 2.15f : 1.45f, 1.62f, 0.2f), new(0f, 90f - t, 0f), ala);
            }),
            .. Serie(9, k =>
            {
                float t = 120f * (k / 3) + 90f + 33f * (k % 3 - 1);
                return Caja($"Rib{k / 3}_{k % 3 - 1}", oro, Ronda(t, 1.48f, 1.78f), new(k % 3 == 1 ? 2.2f : 1.5f, 0.18f, 0.26f), new(0f, 90f - t, 0f), ala);
            }),
            .. Serie(3, k => Bola($"Esquina{k}", 6, 4, oro, Ronda(120f * k + 150f, 1.58f, 1.7f), new(0.3f))),
            Bola("CopaAlta", 8, 4, negro, new(0f, 1.05f, 0f), new(3f, 1.9f, 3f)),

            // Skull and crossbones
            Bola("Craneo", 6, 4, hueso, new(0f, 1.22f, 2.02f), new(0.95f, 0.85f, 0.34f)),
            Bola("PomuloI", 6, 4, hueso, new(-0.34f, 1.05f, 2.1f), new(0.3f, 0.24f, 0.2f)),
            Bola("PomuloD", 6, 4, hueso, new(0.34f, 1.05f, 2.1f), new(0.3f, 0.24f, 0.2f)),
            Caja("Mandibula", hueso, new(0f, 0.72f, 2f), new(0.5f, 0.24f, 0.26f)),
            Caja("Diente0", negro, new(-0.11f, 0.86f, 2.1f), new(0.1f, 0.14f, 0.1f)),
            Caja("Diente1", negro, new(0.11f, 0.86f, 2.1f), new(0.1f, 0.14f, 0.1f)),
            Caja("OjoI", negro, new(-0.22f, 1.28f, 2.2f), new(0.2f, 0.24f, 0.08f)),
            Caja("OjoD", negro, new(0.22f, 1.28f, 2.2f), new(0.2f, 0.24f, 0.08f)),
            Caja("Nariz", negro, new(0f, 1.05f, 2.22f), new(0.11f, 0.11f, 0.08f), new(0f, 0f, 45f)),
            .. Par(i => Caja($"Tibia{i}", hueso, new(0f, 0.42f, 1.96f), new(1.3f, 0.15f, 0.24f), new(0f, 0f, 45f * i))),
            .. Par(i => Bola($"Nud{i}_-1", 6, 4, hueso, new(-0.48f, 0.42f - 0.44f * i, 1.96f), new(0.2f))),
            .. Par(i => Bola($"Nud{i}_1", 6, 4, hueso, new(0.48f, 0.42f + 0.44f * i, 1.96f), new(0.2f))),

            // Feather, stitches, earring
            Caja("Pluma0", rojo, new(-1.6f, 1.75f, -0.6f), new(0.2f, 1.4f, 0.35f), new(0f, 20f, 28f)),
            Bola("Pluma1", 6, 4, rojo, new(-1.98f, 2.5f, -0.78f), new(0.45f, 0.72f, 0.5f)),
            Bola("Pluma2", 6, 4, bordo, new(-1.82f, 2.15f, -0.7f), new(0.38f, 0.52f, 0.42f)),
            Bola("Pluma3", 6, 4, bordo, new(-2.12f, 2.82f, -0.85f), new(0.3f, 0.42f, 0.34f)),
            .. Serie(3, k => Caja($"Costura{k}", gris, new(1.15f * k - 1.15f, 1.62f, 1.83f), new(0.24f, 0.06f, 0.1f), new(-18f, 0f, 90f))),
            Bola("Arete", 6, 4, oro, new(1.85f, 0.35f, -0.95f), new(0.3f, 0.34f, 0.12f)),
        ];
    }
}
