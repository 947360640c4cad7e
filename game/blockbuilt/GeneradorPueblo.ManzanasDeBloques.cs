namespace Kuvra;

// Blocks that only the contact sheet shows: four houses under a template, and a raised terrace.
public static partial class GeneradorPueblo
{
    public static void ManzanaCasas(Node parent, Vector3 centro, int semilla) => ManzanaCasas(parent, centro, semilla, borde: false);

    /// <summary>Four houses, one a quarter, each a little out of line; maybe garages and a kiosk.</summary>
    public static void ManzanaCasasAnterior(Node padre, Vector3 centro, int semilla, bool borde)
    {
        Node raiz = Fabrica.Vacio("ManzanaCasas", padre, centro);
        var d = new Dado(unchecked(semilla * 37 + semPueblo * 4211));
        int q = CuartoDe(centro);
        Plantilla? pl = ElegirPlantilla(CatalogoResidencial(), Calc.Round(centro.X / PASO), Calc.Round(centro.Z / PASO), borde);

        // Without a template the seed decides who gets the kiosk.
        int kiosco = SIN_DATO;
        float miraKiosco = SIN_RUMBO;
        if (pl != null)
        {
            kiosco = pl.kioscoEsquina < 0 ? SIN_KIOSCO : EsquinaCompensada(pl.kioscoEsquina, q);
            if (kiosco >= 0 && pl.kioscoMira >= 0f) miraKiosco = Calc.Repeat(pl.kioscoMira - 90f * q, 360f);
        }
        bool hayKiosco = false;
        EmpezarManzanaPlantilla();

        for (int i = 0; i < 4; i++)
        {
            float jx = d.F(-0.8f, 0.8f), jz = d.F(-0.8f, 0.8f);
            float x = ((i & 1) == 0 ? 5.2f : -5.2f) + jx;
            float yaw = d.Chance(0.3f) ? (x > 0f ? 90f : 270f) : i < 2 ? 0f : 180f;
            float z = (i < 2 ? 5.2f : -5.2f) + jz;
            if (d.Chance(0.35f)) z -= MathF.Sign(z) * d.F(0.5f, 1.2f);

            if (kiosco == i || (kiosco == SIN_DATO && !hayKiosco && (semilla + i) % 9 == 0))
            {
                float mira = miraKiosco >= 0f ? miraKiosco : yaw;
                Kiosco(raiz, new(x, 0f, z), mira);
                OcuparKiosco(x, z, mira);
                hayKiosco = true;
                continue;
            }

            float escala = d.Chance(0.25f) ? d.F(0.82f, 0.9f) : d.Chance(0.25f) ? d.F(1.1f, 1.2f) : d.F(0.94f, 1.06f);
            Casa(raiz, new(x, 0f, z), yaw, semilla + i, escala);
            OcuparCasa(x, z, escala, yaw);
            if (!d.Chance(0.25f)) continue;

            // The garage stands beside the house, towards the middle of the block.
            float alLado = 2.9f * escala;
            if (MathF.Abs(Calc.Sin(yaw * Calc.RAD)) < 0.5f) x += x >= 0f ? -alLado : alLado;
            else z += z >= 0f ? -alLado : alLado;
            Garaje(raiz, new(x, 0f, z), yaw);
            OcuparGaraje(x, z, yaw);
        }

        if (pl != null) AplicarPlantilla(raiz, pl, q, semilla, borde);
        else DecoUrbana.ArbolVariado(raiz, new((semilla & 1) == 0 ? 8.2f : -8.2f, 0f, 2.2f), semilla);
    }

    // ── terrace ─────────────────────────────────────────────────────────────
    /// <summary>Every block lies level with its streets.</summary>
    public static float AlturaTerraza(int gx, int gz, int radio) => 0f;

    public static void Terraza(Node padre, Vector3 centro, float alto)
    {
        const float ARRIBA = 8.3f;   // half the side of the top
        Node raiz = Fabrica.Vacio("Terraza", padre, centro);
        float metros = Fabrica.MetrosPorRep("tierra"), falda = 0.35f * alto + 2f;
        Material tierra = Fabrica.LitIA("tierra", new(0.8f, 0.6f, 0.44f), 16f / metros, MathF.Max(0.5f, alto / metros));

        // A cone of four sides whose corners lie on the diagonals
        const float DIAGONAL = 1.41421f;
        Node talud = Fabrica.ConoGO("Talud", raiz, new(0f, -0.3f, 0f), (falda + 8f) * DIAGONAL, ARRIBA * DIAGONAL, alto + 0.3f, 4, tierra);
        talud.LocalEuler = new(0f, 45f, 0f);
        raiz.Bloque("Cornisa", Fabrica.Lit(new(0.62f, 0.84f, 0.46f)), 0, alto - 0.12f, 0, 16.8, 0.5, 16.8);
        Material piedra = Fabrica.Lit(new(0.84f, 0.82f, 0.78f));
        for (int i = 0; i < 3; i++)
        {
            float bajada = (i + 0.5f) / 3f;
            raiz.Bloque("Escalon", piedra, 0, 0.05f + alto * (1f - bajada), ARRIBA + (falda - 0.4f) * bajada, 3.4, 0.3, 1);
        }
    }
}
