namespace Kuvra;

// Ponds, boats and the bridges between ponds.
public static partial class GeneradorPueblo
{
    const float VELERO_LARGO = 7.4f, VELERO_MANGA = 2.4f, BOTE_LARGO = 3.2f, BOTE_MANGA = 1.05f;   // metres

    /// <summary>Made once and kept for the run.</summary>
    public static Material? matAgua, matAguaFondo;

    public static void ConstruirAgua(Node mundo)
    {
        if (celdasAgua.Count == 0) return;
        if (!matAgua.Alive()) matAgua = MaterialDeAgua(new(0.34f, 0.7f, 0.92f, 0.62f));
        if (!matAguaFondo.Alive()) matAguaFondo = Fabrica.Lit(new(0.16f, 0.36f, 0.46f));
        AguaMallas.Configurar(matAgua, false);
        if (UsaLago && ConstruirLago(mundo, matAgua)) return;

        var agua = Fabrica.Vacio("Agua", mundo, Vector3.Zero);
        foreach (var (gx, gz) in celdasAgua)
        {
            var c = new Vector3(PASO * gx, 0f, PASO * gz);
            Fabrica.PrimSinSombra(Shape.Cube, "Fondo", agua, matAguaFondo, c + new Vector3(0f, 0.02f, 0f), Vector3.Zero, new(16f, 0.03f, 16f))
                .Get<MeshDrawer>()!.ReceiveShadows = false;
            Lamina("Espejo", agua, AguaMallas.Pano(c, 14.8f, 0.06f, 6), matAgua);
            if ((5 * gx + 3 * gz) % 3 == 0) Juncos(agua, c + new Vector3(5.8f, 0f, -5.2f));
        }
        BotesDePaisaje(agua);
        foreach (var (gx, gz) in celdasAgua)
        {
            if (EsAguaCelda(gx + 1, gz)) PuenteCalle(mundo, new(PASO * gx + PASO / 2f, 0f, PASO * gz), false);
            if (EsAguaCelda(gx, gz + 1)) PuenteCalle(mundo, new(PASO * gx, 0f, PASO * gz + PASO / 2f), true);
        }
    }

    /// <summary>A few rowing boats on the ponds, the first half of them along a shore.</summary>
    public static void BotesDePaisaje(Node raiz)
    {
        int n = Math.Min(2 * radioActual + 3, 12);
        for (int b = 0; b < n; b++)
            for (int a = 0; a < 20; a++)
            {
                var (gx, gz) = celdasAgua[Rng.Range(0, celdasAgua.Count)];
                var c = new Vector3(PASO * gx, 0f, PASO * gz);
                float yaw;
                if (b < (n + 1) / 2 && a < 10)
                {
                    if (!LadoSeco(gx, gz, Rng.Range(0, 4), out int dx, out int dz)) continue;
                    float t = Rng.Range(-4.5f, 4.5f);
                    c += new Vector3(6f * dx - t * dz, 0f, 6f * dz + t * dx);
                    yaw = MathF.Atan2(-dz, dx) * Calc.DEG;
                }
                else
                {
                    c += PuntoEn(-4.5f, 4.5f, -4.5f, 4.5f);
                    yaw = Rng.Range(0f, 360f);
                }
                if (AguaOcupada(raiz.PointToWorld(c), 3.4f)) continue;
                Bote(raiz, c, yaw);
                break;
            }
    }

    /// <summary>The first side of a pond, from a given one on, behind which the town goes on without water.</summary>
    static bool LadoSeco(int gx, int gz, int desde, out int dx, out int dz)
    {
        for (int k = 0; k < 4; k++)
        {
            (dx, dz) = VECINOS[(desde + k) % 4];
            if (Math.Abs(gx + dx) <= radioActual && Math.Abs(gz + dz) <= radioActual && !EsAguaCelda(gx + dx, gz + dz)) return true;
        }
        dx = dz = 0;
        return false;
    }

    public static void Bote(Node padre, Vector3 pos, float rotY) => Bote(padre, pos, rotY, contBotes++);

    /// <summary>Railings, and near the centre also arches, where a street runs between two ponds.</summary>
    public static void PuenteCalle(Node mundo, Vector3 centro, bool calleEnX)
    {
        var puente = Fabrica.Vacio("Puente", mundo, centro);
        Material baranda = Fabrica.Lit(new(0.9f, 0.88f, 0.82f)), poste = Fabrica.Lit(new(0.62f, 0.45f, 0.3f));
        for (int lado = 1; lado >= -1; lado -= 2)
        {
            Pieza("Baranda", baranda, 0f, 0.62f, 5.25f * lado, 25f, 0.14f, 0.14f);
            for (int k = -1; k <= 1; k++) Pieza("PosteP", poste, 10.5f * k, 0.32f, 5.25f * lado, 0.16f, 0.64f, 0.16f);
        }
        if (MathF.Abs(calleEnX ? centro.Z : centro.X) < 13.5f)
        {
            Material arco = Fabrica.Lit(new(0.8f, 0.78f, 0.74f));
            for (int lado = 1; lado >= -1; lado -= 2)
            {
                Pieza("Arco", arco, 0f, 2.6f, 5.8f * lado, 13.75f, 0.45f, 0.45f);
                for (int k = -1; k <= 1; k += 2) Pieza("Columna", arco, 6.75f * k, 1.3f, 5.8f * lado, 0.45f, 2.6f, 0.45f);
            }
            Farol(puente, calleEnX ? new(-9f, 0f, 6.4f) : new(6.4f, 0f, -9f), false);
            Farol(puente, calleEnX ? new(9f, 0f, -6.4f) : new(-6.4f, 0f, 9f), false);
        }
        puente.Tragable("Puente", 2, 60);

        void Pieza(string nombre, Material mat, float a, float y, float c, float largo, float alto, float ancho) =>
            LosaDeCalle(puente, nombre, mat, calleEnX, a, y, c, largo, alto, ancho);
    }

    // ── passes over the finished town ───────────────────────────────────────
    public static void Veleros(Node mundo)
    {
        if (!KuvraLowPoly.Activo || (mascaraAgua == null && celdasAgua.Count == 0)) return;
        int quiere = mascaraAgua != null ? radioActual / 2 + 2 : Math.Min(celdasAgua.Count / 3, 2), puestos = 0;
        var rnd = new LocalRandom(semPueblo * 31 + 7);
        while (puestos < quiere && BuscarAguaLibre(VELERO_LARGO, VELERO_MANGA, 16f, rnd, out Vector3 pos, out float rumbo))
            Velero(mundo, pos, rumbo, puestos++ + semPueblo);
        Log.Info($"[BOTES] veleros puestos={puestos} de {quiere}");
    }

    public static void Velero(Node padre, Vector3 pos, float rotY, int variante)
    {
        var velero = KuvraLowPoly.Place("Velero", padre, pos, KuvraLowPoly.MallaVelero(variante));
        velero.Rotation = Turn.Yaw(rotY);
        velero.Add<BoteFlotante>();
        velero.Tragable("Velero", 3, 110);
        ocupadosAgua.Add(velero.Position);
    }

    /// <summary>Moves every boat that ended up on land to free water.</summary>
    public static void AcomodarBotes(Node mundo)
    {
        var rnd = new LocalRandom(semPueblo ^ 0x5EED);
        var botes = new List<Succionable>();
        foreach (Succionable s in Succionable.Todos)
            if (s.Alive() && !s.absorbido && s.tipo is "Bote" or "Velero" && s.Node.IsBelow(mundo)) botes.Add(s);

        int mudados = 0, sinLugar = 0;
        foreach (Succionable bote in botes)
        {
            bool velero = bote.tipo == "Velero";
            float largo = velero ? VELERO_LARGO : BOTE_LARGO, manga = velero ? VELERO_MANGA : BOTE_MANGA;
            Vector3 p = bote.Node.Position;
            if (CascoEnAgua(p, bote.Node.Euler.Y, largo, manga)) continue;

            QuitarOcupado(p);
            if (BuscarAguaLibre(largo, manga, velero ? 12f : 4f, rnd, out Vector3 libre, out float rumbo) || BuscarAguaLibre(largo, manga, 2f, rnd, out libre, out rumbo))
            {
                libre.Y = p.Y;
                Log.Info($"[BOTES] {bote.tipo} en tierra en {Texto(p)} -> agua en {Texto(libre)}");
                bote.Node.Position = libre;
                bote.Node.Rotation = Turn.Yaw(rumbo);
                ocupadosAgua.Add(libre);
                mudados++;
            }
            else
            {
                ocupadosAgua.Add(p);
                sinLugar++;
                Log.Warning($"[BOTES] sin agua libre para el {bote.tipo} en {Texto(p)}");
            }
        }
        Log.Info($"[BOTES] revisados={botes.Count} mudados al agua={mudados} sin lugar={sinLugar}");

        static string Texto(Vector3 p) => $"({p.X:0.0}, {p.Y:0.0}, {p.Z:0.0})";
    }
}
