namespace Kuvra;

// Small pieces of the town, put together from boxes, bars and prisms.
public static partial class GeneradorPueblo
{
    /// <summary>Lives for the run: a mesh built for one town serves all later ones.</summary>
    public static readonly Dictionary<string, Mesh> cacheBloques = [];

    /// <summary>
    /// Gathers shapes into one mesh. Colours are display colours; the side faces fade a little towards their foot. While
    /// a tile is set, faces show that cell of a 4 x 4 atlas, about once a metre.
    /// </summary>
    public sealed class Bloques
    {
        const float CELDA = 0.234375f, BORDE = 0.0078125f;   // a cell of the atlas without its rim
        const float PIE = 0.86f;                             // how bright the foot of a side face is
        const int MAX_CORTES = 5;

        readonly MallaEnObra malla = new(512);
        int tile;

        public void Tile(Celda celda) => tile = Calc.Clamp((int)celda, 0, 15);
        public void TileOff() => tile = 0;

        /// <summary>Where the current cell begins in the atlas.</summary>
        (float u, float w) EsquinaDelTile => ((tile & 3) * 0.25f + BORDE, (tile >> 2) * 0.25f + BORDE);

        public void QuadCrudo(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color ca, Color cb, Color cc, Color cd)
        {
            int i = malla.Siguiente;
            Vector3 normal = Vector3.Cross(b - a, c - a).Unit();
            var (u, w) = EsquinaDelTile;
            malla.Vertice(a, new(u, w), normal, ca);
            malla.Vertice(b, new(u + CELDA, w), normal, cb);
            malla.Vertice(c, new(u + CELDA, w + CELDA), normal, cc);
            malla.Vertice(d, new(u, w + CELDA), normal, cd);
            malla.Cuadro(i, i + 1, i + 2, i + 3);
        }

        public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color ca, Color cb, Color cc, Color cd)
        {
            int nu = 1, nv = 1;
            if (tile != 0)
            {
                nu = Calc.Clamp(Calc.Round((b - a).Length()), 1, MAX_CORTES);
                nv = Calc.Clamp(Calc.Round((d - a).Length()), 1, MAX_CORTES);
            }
            if (nu == 1 && nv == 1) { QuadCrudo(a, b, c, d, ca, cb, cc, cd); return; }

            for (int i = 0; i < nv; i++)
                for (int j = 0; j < nu; j++)
                {
                    float u0 = j / (float)nu, u1 = (j + 1) / (float)nu, v0 = i / (float)nv, v1 = (i + 1) / (float)nv;
                    QuadCrudo(Punto(u0, v0), Punto(u1, v0), Punto(u1, v1), Punto(u0, v1),
                        Tinte(u0, v0), Tinte(u1, v0), Tinte(u1, v1), Tinte(u0, v1));
                }

            Vector3 Punto(float u, float w) => Calc.Lerp(Calc.Lerp(a, b, u), Calc.Lerp(d, c, u), w);
            Color Tinte(float u, float w) => Color.Lerp(Color.Lerp(ca, cb, u), Color.Lerp(cd, cc, u), w);
        }

        public void Tri(Vector3 a, Vector3 b, Vector3 c, Color col)
        {
            int i = malla.Siguiente;
            Vector3 normal = Vector3.Cross(b - a, c - a).Unit();
            var (u, w) = EsquinaDelTile;
            malla.Vertice(a, new(u, w), normal, col);
            malla.Vertice(b, new(u + CELDA, w), normal, col);
            malla.Vertice(c, new(u + CELDA / 2f, w + CELDA), normal, col);
            malla.Triangulo(i, i + 1, i + 2);
        }

        public void Caja(Vector3 centro, Vector3 tam, Color col) => Caja(centro, Quaternion.Identity, tam, col);
        public void Caja(Vector3 centro, Vector3 euler, Vector3 tam, Color col) => Caja(centro, Turn.Euler(euler), tam, col);

        public void Caja(Vector3 centro, Quaternion rot, Vector3 tam, Color col)
        {
            Color luz = Fabrica.Lin(col), pie = Tono(luz, PIE);
            Span<Vector3> e = stackalloc Vector3[8];   // corners: bit 2 = +x, bit 1 = +y, bit 0 = +z
            for (int k = 0; k < 8; k++)
            {
                var diagonal = new Vector3((k & 4) != 0 ? tam.X : -tam.X, (k & 2) != 0 ? tam.Y : -tam.Y, (k & 1) != 0 ? tam.Z : -tam.Z);
                e[k] = centro + rot.Apply(diagonal * 0.5f);
            }

            Quad(e[2], e[6], e[4], e[0], luz, luz, pie, pie);   // -z
            Quad(e[7], e[3], e[1], e[5], luz, luz, pie, pie);   // +z
            Quad(e[6], e[7], e[5], e[4], luz, luz, pie, pie);   // +x
            Quad(e[3], e[2], e[0], e[1], luz, luz, pie, pie);   // -x
            Quad(e[3], e[7], e[6], e[2], luz, luz, luz, luz);   // top
            Quad(e[0], e[4], e[5], e[1], pie, pie, pie, pie);   // bottom
        }

        /// <summary>A square bar between two points.</summary>
        public void Barra(Vector3 a, Vector3 b, float grosor, Color col)
        {
            float largo = (b - a).Length();
            if (largo >= 0.0001f) Caja((a + b) * 0.5f, Turn.UpTo(b - a), new Vector3(grosor, largo, grosor), col);
        }

        /// <summary>Prism, frustum or cone that stands on the middle of its base.</summary>
        public void Prisma(int lados, Vector3 centroBase, Quaternion rot, float alto, float rBase, float rTope, Color col, float faseGrados)
        {
            lados = Calc.Clamp(lados, 3, 24);
            Color luz = Fabrica.Lin(col), pie = Tono(luz, PIE);
            Span<Vector3> abajo = stackalloc Vector3[lados], arriba = stackalloc Vector3[lados];
            for (int i = 0; i < lados; i++)
            {
                float angulo = faseGrados * Calc.RAD + i * Calc.TAU / lados, x = Calc.Cos(angulo), z = Calc.Sin(angulo);
                abajo[i] = centroBase + rot.Apply(new Vector3(rBase * x, 0f, rBase * z));
                arriba[i] = centroBase + rot.Apply(new Vector3(rTope * x, alto, rTope * z));
            }

            bool conTope = rTope > 0.0005f, conBase = rBase > 0.0005f;
            for (int j = 1; j <= lados; j++)
            {
                int h = j % lados;
                if (conTope) Quad(arriba[j - 1], arriba[h], abajo[h], abajo[j - 1], luz, luz, pie, pie);
                else Tri(arriba[j - 1], abajo[h], abajo[j - 1], luz);
            }
            for (int k = 1; conTope && k <= lados - 2; k++) Tri(arriba[0], arriba[k + 1], arriba[k], luz);
            for (int k = 1; conBase && k <= lados - 2; k++) Tri(abajo[0], abajo[k], abajo[k + 1], pie);
        }

        public Mesh Malla(string nombre) => malla.Terminar(nombre);
    }

    /// <summary>The mesh of a key, built the first time and kept for the run: the key must tell everything that shapes it.</summary>
    public static Mesh MallaBloques(string clave, Action<Bloques> armar)
    {
        if (cacheBloques.TryGetValue(clave, out Mesh? hecha) && hecha.Alive()) return hecha;
        return cacheBloques[clave] = ArmarBloques(clave, armar);
    }

    /// <summary>A new mesh that no cache holds.</summary>
    public static Mesh ArmarBloques(string clave, Action<Bloques> armar)
    {
        var b = new Bloques();
        armar(b);
        return b.Malla("Bloques_" + clave);
    }

    public static Node PiezaBloques(string nombre, Node? padre, Vector3 pos, Vector3 euler, Mesh malla, Material mat, bool sombra)
    {
        var pieza = new Node(nombre, padre, pos) { LocalEuler = euler };
        pieza.Add<MeshDrawer>().With(malla, mat, sombra ? ShadowMode.On : ShadowMode.Off);
        return pieza;
    }

    /// <summary>A darker or lighter shade, opaque.</summary>
    public static Color Tono(Color c, float k) => new(c.R * k, c.G * k, c.B * k);
}
