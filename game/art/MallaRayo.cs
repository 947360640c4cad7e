namespace Kuvra;

/// <summary>
/// The mesh of a bolt or an arc: jagged bands that show their flat side to an eye. It is rewritten in place; between
/// <see cref="Empezar"/> and <see cref="Terminar"/> it takes as many pieces as it was made for.
/// </summary>
public sealed class MallaRayo
{
    const float TEMBLOR = 0.2f;         // how far a break strays, as a share of the stretch that it breaks
    const float CODO_MAX = 1.5f;        // times the width at a bend: a sharp one would grow a long thorn

    /// <summary>Not the shared stream: how a bolt looks must not change what happens in a match.</summary>
    static readonly LocalRandom azar = new(1752);

    public readonly Mesh Malla;
    Vector3 ojo;
    int vertices;

    public MallaRayo(string nombre, int tramos)
    {
        var uv = new Vector2[4 * tramos];
        var triangulos = new List<int>(6 * tramos);
        for (int v = 0; v < uv.Length; v += 4)
        {
            uv[v + 1] = uv[v + 2] = Vector2.UnitY;
            triangulos.AddRange([v, v + 1, v + 2, v, v + 2, v + 3]);
        }
        Malla = new Mesh(nombre) { Dynamic = true, Positions = new Vector3[uv.Length], Uv = uv, Triangles = [.. triangulos] };
    }

    /// <summary>A bright core in a deep rim. Light alone is lost before the evening sky and the pale storm: the rim is what shows.</summary>
    public static Material Luz(Color nucleo, Color borde)
    {
        var m = new Material(Shader.Find("EnergiaTornado")!) { Queue = 3004 };   // over dust and spray
        m.SetFloat("_Rayo", 1f);
        m.SetColor("_Nucleo", nucleo);
        m.SetColor("_Borde", borde);
        return m;
    }

    /// <summary>Breaks every stretch of a path into smaller ones. The corners of the path stay.</summary>
    /// <param name="fino">So many pieces for each stretch, and one point more.</param>
    public static void Quebrar(ReadOnlySpan<Vector3> camino, Span<Vector3> fino)
    {
        int partes = (fino.Length - 1) / (camino.Length - 1);
        Vector3 costado = CamaraKuvra.GiroMundo.Apply(Vector3.UnitX);
        for (int i = 0; i < fino.Length - 1; i++)
        {
            Vector3 a = camino[i / partes], b = camino[i / partes + 1];
            float desvio = i % partes == 0 ? 0f : TEMBLOR * Vector3.Distance(a, b) * azar.Range(-1f, 1f);
            fino[i] = Vector3.Lerp(a, b, i % partes / (float)partes) + desvio * costado;
        }
        fino[^1] = camino[^1];
    }

    /// <param name="desde">The eye, in the mesh's own space.</param>
    public void Empezar(Vector3 desde) => (ojo, vertices) = (desde, 0);

    /// <summary>One band through the points, with its width along the way times <paramref name="ancho"/>.</summary>
    /// <param name="partes">The share of that width which is left at each point; none: all of it.</param>
    public void Trazar(ReadOnlySpan<Vector3> puntos, float ancho, Curve forma, ReadOnlySpan<float> partes = default)
    {
        Vector3 antes = default;
        for (int i = 0; i < puntos.Length; i++)
        {
            Vector3 lado = Costado(puntos, i) * (ancho / 2f * forma.At(i / (puntos.Length - 1f)));
            if (!partes.IsEmpty) lado *= partes[i];
            if (i > 0)
            {
                Span<Vector3> v = Malla.Positions.AsSpan(vertices, 4);
                (v[0], v[1], v[2], v[3]) = (puntos[i - 1] - antes, puntos[i - 1] + antes, puntos[i] + lado, puntos[i] - lado);
                vertices += 4;
            }
            antes = lado;
        }
    }

    /// <summary>Across the band at a point, longer at a bend so that both pieces keep their width.</summary>
    Vector3 Costado(ReadOnlySpan<Vector3> puntos, int i)
    {
        Vector3 alOjo = ojo - puntos[i];
        Vector3 llega = i > 0 ? Vector3.Cross(puntos[i] - puntos[i - 1], alOjo).Unit() : default;
        Vector3 sigue = i + 1 < puntos.Length ? Vector3.Cross(puntos[i + 1] - puntos[i], alOjo).Unit() : default;
        Vector3 medio = (llega + sigue).Unit();
        return medio / MathF.Max(Vector3.Dot(medio, i > 0 ? llega : sigue), 1f / CODO_MAX);
    }

    /// <summary>The pieces that were not needed lie folded up in the first point.</summary>
    public void Terminar()
    {
        Malla.Positions.AsSpan(vertices).Fill(Malla.Positions[0]);
        Malla.RecalculateBounds().Changed();
    }

    /// <summary>Hangs the mesh on a node.</summary>
    public MeshDrawer Mostrar(Node nodo, Material luz)
    {
        MeshDrawer dibujo = nodo.Add<MeshDrawer>().With(Malla, luz, ShadowMode.Off);
        dibujo.ReceiveShadows = false;
        return dibujo;
    }
}
