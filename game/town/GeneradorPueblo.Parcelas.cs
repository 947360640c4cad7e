namespace Kuvra;

// Plots: a building fitted to its own, the passages between them, the wall around one.
public static partial class GeneradorPueblo
{
    const float LADO_PARCELA = 6f;   // metres that a building may take

    /// <summary>Shrinks a building to its plot and puts its footprint on the middle of it.</summary>
    public static void EncajarEdificioEnParcela(Node ed, Node manzana, float sx, float sz)
    {
        if (!CajaEnMundo(ed, conInactivos: true, out Bounds caja)) return;
        float k = MathF.Min(1f, LADO_PARCELA / MathF.Max(caja.Size.X, caja.Size.Z));
        ed.LocalScale *= k;

        CajaEnMundo(ed, conInactivos: true, out caja);
        Vector3 centro = caja.Center - manzana.Position;
        ed.LocalPosition += new Vector3(sx - centro.X, 0f, sz - centro.Z);

        if (Obstructores.Count == 0 || !CajaEnMundo(ed, conInactivos: true, out caja)) return;
        Obstructores[^1] = Obstructor.De(caja);
    }

    /// <summary>Passages and courtyard between the four buildings of a block.</summary>
    public static void PatioCentroDisenado(Node m)
    {
        PisoUrbano(m, "PasajeNorteSur", new(0f, 0.04f, 0f), 1.35f, 17.5f, "adoquin");
        PisoUrbano(m, "PasajeEsteOeste", new(0f, 0.045f, 0f), 17.5f, 1.35f, "adoquin");
        PisoUrbano(m, "PatioInterior", new(0f, 0.05f, 0f), 2.8f, 2.8f, "vereda");
        for (int lado = -1; lado <= 1; lado += 2)
        {
            DecoUrbana.Luminaria(m, new(7.95f * lado, 0f, -6.6f));
            DecoUrbana.ArbolVariado(m, new(7.95f * lado, 0f, 2.6f), 12);
        }
    }

    /// <summary>The low wall around a housing plot, open at the back.</summary>
    public static void LimiteParcela(Node padre, bool rural)
    {
        Mesh malla = MallaBloques("urban_lindero_v1_" + rural, b =>
        {
            Color c = rural ? new(0.62f, 0.49f, 0.35f) : new(0.78f, 0.76f, 0.68f);
            b.Tile(rural ? Celda.Tablas : Celda.Sillares);
            for (int lado = -1; lado <= 1; lado += 2)
            {
                b.Caja(new(3.4f * lado, 0.29f, 3.65f), new(0.16f, 0.58f, 6.5f), c);               // side wall
                b.Caja(new(3.4f * lado, 0.62f, 3.65f), new(0.24f, 0.10f, 6.5f), Tono(c, 1.1f));   // its coping
            }
            b.Caja(new( 0.0f, 0.30f, 0.16f), new(6.8f, 0.60f, 0.16f), c);   // front wall
            b.Caja(new(-2.1f, 0.25f, 7.15f), new(2.6f, 0.50f, 0.16f), c);   // back wall, with a gap
            b.Caja(new( 2.1f, 0.25f, 7.15f), new(2.6f, 0.50f, 0.16f), c);
        });
        PiezaBloques("Lindero", padre, Vector3.Zero, Vector3.Zero, malla, Fabrica.MatAtlas(), sombra: true).Tragable("Valla", clase: 1, puntos: 20);
    }
}
