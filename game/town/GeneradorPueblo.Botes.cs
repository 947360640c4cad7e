namespace Kuvra;

// Rowing boats on the ponds, sailing boats, and the pass that keeps them all afloat.
public static partial class GeneradorPueblo
{
    const float VELERO_LARGO = 7.4f, VELERO_MANGA = 2.4f, BOTE_LARGO = 3.2f, BOTE_MANGA = 1.05f;   // metres

    /// <summary>A few rowing boats on the ponds, the first half of them along a shore.</summary>
    public static void BotesDePaisaje(Node raiz)
    {
        // Radius 1 gives 5 boats, radius 5 and more give 12. The town needs at least one pond, as
        // the draw below indexes celdasAgua.
        int n = Math.Min(2 * radioActual + 3, 12);
        for (int bote = 0; bote < n; bote++)
            for (int intento = 0; intento < 20; intento++)
            {
                var (gx, gz) = celdasAgua[Rng.Range(0, celdasAgua.Count)];
                var c = new Vector3(PASO * gx, 0f, PASO * gz);
                float yaw;
                // Of 5 boats the first 3 try a shore; after ten failed attempts such a boat takes
                // any place on a pond, and after twenty it is left out.
                if (bote < (n + 1) / 2 && intento < 10)
                {
                    if (!LadoSeco(gx, gz, Rng.Range(0, 4), out int dx, out int dz)) continue;
                    float t = Rng.Range(-4.5f, 4.5f);
                    // 6 m from the middle towards the dry side and t along it, so 1.4 m inside the
                    // pond's edge; the yaw then lays the hull parallel to that shore.
                    c += new Vector3(6f * dx - t * dz, 0f, 6f * dz + t * dx);
                    yaw = MathF.Atan2(-dz, dx) * Calc.DEG;
                }
                else
                {
                    c += PuntoEn(-4.5f, 4.5f, -4.5f, 4.5f);
                    yaw = Rng.Range(0f, 360f);
                }
                // The list holds world positions, while c is local to raiz.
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

    // ── passes over the finished town ───────────────────────────────────────
    public static void Veleros(Node mundo)
    {
        if (!KuvraLowPoly.Activo || (mascaraAgua == null && celdasAgua.Count == 0)) return;
        // Ponds alone carry one sailing boat for every three, two at most, so fewer than three
        // ponds get none.
        int quiere = mascaraAgua != null ? radioActual / 2 + 2 : Math.Min(celdasAgua.Count / 3, 2), puestos = 0;
        var rnd = new LocalRandom(semPueblo * 31 + 7);
        // Velero enters each boat in ocupadosAgua, which keeps the next search 16 m away from it;
        // the first search that fails ends the loop.
        while (puestos < quiere && BuscarAguaLibre(VELERO_LARGO, VELERO_MANGA, separacion: 16f, rnd, out Vector3 pos, out float rumbo))
            Velero(mundo, pos, rumbo, puestos++ + semPueblo);
        Log.Info($"[BOTES] veleros puestos={puestos} de {quiere}");
    }

    public static void Velero(Node padre, Vector3 pos, float rotY, int variante)
    {
        var velero = KuvraLowPoly.Place("Velero", padre, pos, KuvraLowPoly.MallaVelero(variante));
        velero.Rotation = Turn.Yaw(rotY);
        velero.Add<BoteFlotante>();
        velero.Tragable("Velero");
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

            // The boat's own entry has to go before the search, or it would bar the water around
            // it; both outcomes below enter the boat again.
            QuitarOcupado(p);
            if (BuscarAguaLibre(largo, manga, separacion: velero ? 12f : 4f, rnd, out Vector3 libre, out float rumbo)
                || BuscarAguaLibre(largo, manga, separacion: 2f, rnd, out libre, out rumbo))
            {
                // The search answers with the height of the lake's origin, or 0 for a pond; the
                // boat keeps its own.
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
