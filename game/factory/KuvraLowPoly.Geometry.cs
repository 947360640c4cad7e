/*
 * Builds meshes from flat-coloured triangles held in parallel lists. Beams, rings, crowns, boxes
 * and roofs all break down into Tri, which works out the normal, linear colour, texture
 * coordinates and surface code of three new vertices. FranjaContacto alone appends its own
 * vertices, since it takes its normal from the caller and darkens towards its upper edge. Surface
 * and the shade band are read as each triangle is added, so they must be set beforehand; shapes
 * that change them for a while put them back. Finish copies the lists into a Mesh, and Vaciar
 * empties them for the next one.
 */
using System.Runtime.InteropServices;

namespace Kuvra;

public static partial class KuvraLowPoly
{
    /// <summary>
    /// Gathers triangles into one mesh. Every triangle has three vertices of its own, so everything looks cut from card.
    /// Create, set <see cref="Surface"/>, append, then <see cref="Finish"/> once.
    /// </summary>
    public sealed class Geometry
    {
        public const Superficie SUP_VIDRIO = Superficie.Vidrio, SUP_METAL = Superficie.Metal;

        // Height shade of walls: darker at the foot
        const float SOMBRA_PIE = 0.83f, SOMBRA_SUBE = 0.13f;

        /// <summary>
        /// The lists grow in step, one entry per corner, and no corner is shared. Whoever appends
        /// to one must append to all, or the indices in t no longer match.
        /// </summary>
        public readonly List<Vector3> v = [];       // positions
        public readonly List<Vector3> n = [];       // normals
        public readonly List<Color> c = [];         // linear light
        public readonly List<int> t = [];           // triangles
        public readonly List<Vector2> uv = [];      // planar, scaled by surface
        public readonly List<Vector2> surfaces = [];    // x: what the surface is made of

        /// <summary>Of the triangles that follow.</summary>
        public Superficie Surface;

        /// <summary>Foot and height of the shaded band of walls. Height 0: no shade.</summary>
        public float sombreadoBase, sombreadoAlto;

        // Builders ask for one colour many times in a row.
        Color ultimo = new(float.NaN, 0f, 0f), ultimoLineal;
        /// <summary>
        /// Two values, because they can differ: superficiePedida is the Surface that was set,
        /// ultimaSuperficie what SuperficieDe made of it and the colour.
        /// </summary>
        Superficie ultimaSuperficie, superficiePedida;

        // ── what a colour means ─────────────────────────────────────────────
        /// <summary>True when c is a darker or lighter copy of r.</summary>
        public static bool Proporcional(Color c, Color r)
        {
            // Green gives the ratio, and red and blue must follow it. Half of (0.4, 0.6, 0.8) is
            // (0.2, 0.3, 0.4): k is 0.5 and both differences are 0. Black gives k = 0 and is
            // refused, as is a reference without green, whose k is infinite or NaN.
            float k = c.G / r.G;
            return k >= 0.2f && k <= 2.5f && MathF.Abs(c.R - k * r.R) < 0.002f && MathF.Abs(c.B - k * r.B) < 0.002f;
        }

        /// <summary>Panes and railings find their surface by their colour; nobody has to switch for each of them.</summary>
        public Superficie SuperficieDe(Color color) =>
            Surface > Superficie.Liso ? Surface : Proporcional(color, Glass) ? SUP_VIDRIO : Proporcional(color, Iron) ? SUP_METAL : Surface;

        void Recordar(Color color)
        {
            // The surface depends on both colour and Surface, so a change of either has to get
            // past this line. The costlier conversion to linear light is redone only for a new
            // colour.
            if (color == ultimo && Surface == superficiePedida) return;
            if (color != ultimo) ultimoLineal = Fabrica.Lin(color);
            ultimo = color;
            superficiePedida = Surface;
            ultimaSuperficie = SuperficieDe(color);
        }

        /// <summary>
        /// Texture repeats per unit of length. The named arms come before the range from Pasto up
        /// and win over it; the order of the enum's values matters here and in the comparisons with
        /// Madera and Liso.
        /// </summary>
        static float EscalaUv(Superficie superficie) => superficie switch
        {
            Superficie.Madera => 0.42f,
            Superficie.Tejado => 0.32f,
            Superficie.Roca => 0.12f,
            >= Superficie.Pasto => 0.22f,
            _ => 0.55f,
        };

        /// <summary>
        /// Drops the axis that the face looks along most, so the pattern is not squeezed.
        /// Coordinates come from the position itself, so neighbouring triangles in one plane
        /// continue the same pattern.
        /// </summary>
        static Vector2 Plano(Vector3 p, Vector3 normal)
        {
            float x = MathF.Abs(normal.X), y = MathF.Abs(normal.Y), z = MathF.Abs(normal.Z);
            return y > x && y > z ? new(p.X, p.Z) : x > z ? new(p.Z, p.Y) : new(p.X, p.Y);
        }

        // ── triangles ───────────────────────────────────────────────────────
        public void Tri(Vector3 a, Vector3 b, Vector3 d, Color color)
        {
            // The order of the corners decides which way the face looks: counter-clockwise as seen
            // from outside.
            Vector3 normal = Vector3.Cross(b - a, d - a).Unit();
            Recordar(color);
            Superficie s = ultimaSuperficie;
            // Must be read before Tres lengthens v, or the indices would start three too high.
            int desde = v.Count;
            // Goes by the Surface that was set, so a pane known only by its colour keeps the scale
            // of the wall around it.
            float escala = EscalaUv(Surface);
            // Only faces tilted more than about 37 degrees from level are shaded. The test for a
            // height above 0 also keeps Altura from dividing by zero.
            bool sombreado = MathF.Abs(normal.Y) < 0.8f && sombreadoAlto > 0f && s <= Superficie.Madera;

            // A town has two million corners: room for three at once, in place.
            Span<Vector3> punto = Tres(v), normales = Tres(n);
            Span<Color> color3 = Tres(c);
            Span<Vector2> plano = Tres(uv), superficie = Tres(surfaces);
            Span<int> indice = Tres(t);
            (punto[0], punto[1], punto[2]) = (a, b, d);
            for (int i = 0; i < 3; i++)
            {
                float k = sombreado ? Altura(punto[i].Y, sombreadoBase, sombreadoAlto) : 1f;
                normales[i] = normal;
                color3[i] = new(ultimoLineal.R * k, ultimoLineal.G * k, ultimoLineal.B * k);
                plano[i] = Plano(punto[i], normal) * escala;
                superficie[i] = new((int)s, 0f);
                indice[i] = desde + i;
            }
        }

        /// <summary>
        /// SetCount does not clear the new entries, so the caller must write all three. The span is
        /// taken after the list has grown, because growing can move its storage, and it may not be
        /// used once the list grows again.
        /// </summary>
        static Span<T> Tres<T>(List<T> lista)
        {
            int desde = lista.Count;
            CollectionsMarshal.SetCount(lista, desde + 3);
            return CollectionsMarshal.AsSpan(lista)[desde..];
        }

        /// <summary>Ready for another mesh, with the room that the last one needed.</summary>
        internal void Vaciar()
        {
            v.Clear();
            n.Clear();
            c.Clear();
            t.Clear();
            uv.Clear();
            surfaces.Clear();
            Surface = Superficie.Yeso;
            sombreadoBase = sombreadoAlto = 0f;
        }

        /// <summary>
        /// Runs from 0.83 at the foot to 0.96 at the top and stays there beyond either end. Halfway
        /// up a wall of height 4 it is 0.83 + 0.13 * 0.5 = 0.895.
        /// </summary>
        static float Altura(float y, float desde, float alto) => SOMBRA_PIE + SOMBRA_SUBE * Calc.Clamp01((y - desde) / alto);

        /// <summary>
        /// Corners go round the edge in order; the cut runs from a to d. If the four are not in one
        /// plane, the two normals differ and a crease shows.
        /// </summary>
        public void Quad(Vector3 a, Vector3 b, Vector3 d, Vector3 e, Color color)
        {
            Tri(a, b, d, color);
            Tri(a, d, e, color);
        }

        // ── round things ────────────────────────────────────────────────────
        static Vector3 EnCirculo(int i, int lados)
        {
            float a = i * Calc.TAU / lados;
            return new(MathF.Cos(a), 0f, MathF.Sin(a));
        }

        /// <summary>A closed prism or cone from a to b. An end radius below 0 means the same as the start's.</summary>
        public void Beam(Vector3 a, Vector3 b, float radius, Color color, int sides, float endRadius = -1f)
        {
            // Circles are made lying flat, then turned to stand square to the line from a to b.
            // Each side adds two wall triangles and one for each end cap, so six sides make 24.
            Quaternion giro = Turn.UpTo(b - a);
            float fin = endRadius < 0f ? radius : endRadius;
            Vector3 e0 = giro.Apply(Vector3.UnitX);
            for (int i = 0; i < sides; i++)
            {
                Vector3 e1 = giro.Apply(EnCirculo(i + 1, sides));
                Vector3 p0 = a + radius * e0, p1 = a + radius * e1, q0 = b + fin * e0, q1 = b + fin * e1;
                Tri(p0, q0, q1, color);
                Tri(p0, q1, p1, color);
                Tri(a, p0, p1, color);
                Tri(b, q1, q0, color);
                e0 = e1;
            }
        }

        /// <summary>A flat ring that faces up.</summary>
        public void Ring(Vector3 p, float radius, float width, Color color, int segments)
        {
            // The width is centred on the radius: radius 2 and width 0.5 cover 1.75 to 2.25.
            float dentro = radius - width / 2f, fuera = radius + width / 2f;
            for (int i = 0; i < segments; i++)
            {
                Vector3 e0 = EnCirculo(i, segments), e1 = EnCirculo(i + 1, segments);
                Tri(p + dentro * e0, p + dentro * e1, p + fuera * e1, color);
                Tri(p + dentro * e0, p + fuera * e1, p + fuera * e0, color);
            }
        }

        /// <summary>A closed, slightly irregular blob: tree crowns, heads, bushes, rocks. Size holds half-extents.</summary>
        public void Crown(Vector3 p, Vector3 size, Color color, int seed, int sides, bool conifer)
        {
            if (sides <= 0) return;
            Vector3 abajo = p - new Vector3(0f, size.Y, 0f), arriba = p + new Vector3(0f, size.Y, 0f);
            // One corner of three rings, at -0.62, 0 and 0.62 of the half height. A conifer is
            // widest in the lowest ring, anything else in the middle one. The seed shifts a wobble
            // of up to 9 percent in the radius, so a crown can reach slightly past size; the
            // middle ring is turned by 0.38 of a step.
            Vector3 Punto(int anillo, int j)
            {
                float forma = anillo switch { 0 => conifer ? 1f : 0.65f, 1 => conifer ? 0.66f : 1f, _ => conifer ? 0.23f : 0.65f };
                float radio = forma * (1f + 0.09f * MathF.Sin(4.1f * j + seed));
                float a = ((anillo == 1 ? 0.38f : 0f) + j) * Calc.TAU / sides;
                return new(p.X + size.X * MathF.Cos(a) * radio, p.Y + size.Y * 0.62f * (anillo - 1), p.Z + size.Z * MathF.Sin(a) * radio);
            }
            for (int j = 0; j < sides; j++)
            {
                // Wrapping to corner 0 closes the blob. Punto(ring, sides) would not do, as its
                // wobble differs from that of corner 0 and would leave a gap.
                int u = (j + 1) % sides;
                Vector3 bajo = Punto(0, j), medio = Punto(1, j), alto = Punto(2, j);
                Vector3 bajoU = Punto(0, u), medioU = Punto(1, u), altoU = Punto(2, u);
                Tri(abajo, bajo, bajoU, color * 0.9f);
                Tri(arriba, altoU, alto, color * 1.03f);
                Color franja = color * (0.96f + 0.05f * MathF.Sin(2.5f * j + seed));
                Tri(bajo, medio, bajoU, franja);
                Tri(bajoU, medio, medioU, franja);
                franja = color * (0.96f + 0.05f * MathF.Sin(2.5f * j + 1f + seed));
                Tri(medio, alto, medioU, franja);
                Tri(medioU, alto, altoU, franja);
            }
        }

        // ── boxes ───────────────────────────────────────────────────────────
        /// <summary>Four leaning walls, open above and below. p is the centre of the base.</summary>
        public void Frustum(Vector3 p, float width, float height, float topWidth, Color color)
        {
            // This order makes the walls look outwards. A topWidth of 0 gives a pyramid.
            ReadOnlySpan<Vector3> esquinas = [new(-1f, 0f, -1f), new(-1f, 0f, 1f), new(1f, 0f, 1f), new(1f, 0f, -1f)];
            Vector3 sube = new(0f, height, 0f);
            for (int k = 0; k < 4; k++)
            {
                Vector3 a = esquinas[k], b = esquinas[(k + 1) % 4];
                Vector3 bajoA = p + a * (width / 2f), bajoB = p + b * (width / 2f);
                Vector3 altoA = p + a * (topWidth / 2f) + sube, altoB = p + b * (topWidth / 2f) + sube;
                Tri(bajoA, bajoB, altoB, color);
                Tri(bajoA, altoB, altoA, color);
            }
        }

        public void Box(Vector3 p, Vector3 size, Color color) => Box(p, size, color, Quaternion.Identity);

        /// <summary>A closed box by its centre and full size. Tall plaster and wood get the height shade of walls.</summary>
        public void Box(Vector3 p, Vector3 size, Color color, Quaternion q)
        {
            Vector3 h = size / 2f;
            ReadOnlySpan<Vector3> signos =
            [
                new(-1f, -1f, -1f), new(1f, -1f, -1f), new(1f, 1f, -1f), new(-1f, 1f, -1f),   // back
                new(-1f, -1f,  1f), new(1f, -1f,  1f), new(1f, 1f,  1f), new(-1f, 1f,  1f),   // front
            ];
            Span<Vector3> e = stackalloc Vector3[8];
            float bajo = float.MaxValue, alto = float.MinValue;
            for (int i = 0; i < 8; i++)
            {
                e[i] = p + (q.IsIdentity ? h * signos[i] : q.Apply(h * signos[i]));
                bajo = MathF.Min(bajo, e[i].Y);
                alto = MathF.Max(alto, e[i].Y);
            }

            // A large box shades from its own foot to its own top, measured after turning. A
            // smaller one keeps the caller's band, so a detail on a wall is shaded like the wall
            // at that height. The old band returns at the end.
            var (antesBase, antesAlto) = (sombreadoBase, sombreadoAlto);
            if (Surface <= Superficie.Madera && size.Y > 1f && MathF.Max(size.X, size.Z) > 1f)
                (sombreadoBase, sombreadoAlto) = (bajo, alto - bajo);

            Quad(e[1], e[0], e[3], e[2], color);   // back
            Quad(e[4], e[5], e[6], e[7], color);   // front
            Quad(e[0], e[4], e[7], e[3], color);   // left
            Quad(e[5], e[1], e[2], e[6], color);   // right
            Quad(e[3], e[7], e[6], e[2], color);   // top
            Quad(e[0], e[1], e[5], e[4], color);   // bottom
            (sombreadoBase, sombreadoAlto) = (antesBase, antesAlto);
        }

        // ── roofs, centred on the origin ────────────────────────────────────
        /// <summary>Two slopes, two gables and a ridge, without overhang.</summary>
        public void Roof(float w, float d, float y, float rise, Color wall, Color roof)
        {
            float hw = w / 2f, hd = d / 2f, top = y + rise;
            Vector3 atras = new(0f, top, -hd), adelante = new(0f, top, hd);
            Vector3 iAtras = new(-hw, y, -hd), iAdelante = new(-hw, y, hd), dAtras = new(hw, y, -hd), dAdelante = new(hw, y, hd);
            Superficie antes = Surface;
            // Only the slopes and the ridge are roofing; the gables between them are built with
            // the caller's surface, as part of the wall.
            Surface = Superficie.Tejado;
            Quad(iAtras, iAdelante, adelante, atras, roof);
            Quad(atras, adelante, dAdelante, dAtras, roof);
            Surface = antes;
            Tri(iAtras, atras, dAtras, wall);
            Tri(iAdelante, dAdelante, adelante, wall);
            Surface = Superficie.Tejado;
            // The ridge bar is centred on the top edge, so it rises 0.05 above it and sticks out
            // 0.05 at both ends.
            Box(new(0f, top, 0f), new(0.12f, 0.1f, d + 0.1f), roof * 0.85f);
            Surface = antes;
        }

        public void HipRoof(float w, float d, float y, float rise, Color roof)
        {
            float hw = w / 2f, hd = d / 2f, top = y + rise;
            // The ridge covers the middle 40 percent of the depth: with d = 10 it runs from -2 to
            // 2. The two ends therefore slope too, and get roofing instead of a wall.
            Vector3 atras = new(0f, top, -0.2f * d), adelante = new(0f, top, 0.2f * d);
            Vector3 iAtras = new(-hw, y, -hd), iAdelante = new(-hw, y, hd), dAtras = new(hw, y, -hd), dAdelante = new(hw, y, hd);
            Superficie antes = Surface;
            Surface = Superficie.Tejado;
            Quad(iAtras, iAdelante, adelante, atras, roof);
            Quad(atras, adelante, dAdelante, dAtras, roof);
            Tri(iAtras, atras, dAtras, roof * 0.95f);
            Tri(iAdelante, dAdelante, adelante, roof * 1.02f);
            Surface = antes;
        }

        // ── contact shadow ──────────────────────────────────────────────────
        /// <summary>A dark strip just below an edge, so that the wall looks shadowed where something meets it.</summary>
        public void FranjaContacto(Vector3 arribaA, Vector3 arribaB, Vector3 normalAfuera, float alto, Color colorPared,
            Superficie superficiePared, float baseSomb, float altoSomb, float oscuroArriba)
        {
            const float DELANTE = 0.012f;   // metres before the wall, or it flickers
            if (alto <= 0f || normalAfuera.LengthSquared() < 1e-6f) return;
            Vector3 afuera = Vector3.Normalize(normalAfuera);
            Vector3 a = arribaA + DELANTE * afuera, b = arribaB + DELANTE * afuera;
            Vector3 a2 = a - new Vector3(0f, alto, 0f), b2 = b - new Vector3(0f, alto, 0f);

            Superficie antes = Surface;
            // SuperficieDe reads the field, so the wall's surface is lent to it for one call.
            Surface = superficiePared;
            Superficie s = SuperficieDe(colorPared);
            Surface = antes;

            float escala = EscalaUv(superficiePared), yTop = MathF.Max(arribaA.Y, arribaB.Y);
            bool sombreado = MathF.Abs(afuera.Y) < 0.8f && s <= Superficie.Madera && altoSomb > 0f;
            Color lineal = Fabrica.Lin(colorPared);
            // The edge may be given in either direction; this picks the corner order that makes
            // the strip look along afuera.
            bool miraAfuera = Vector3.Dot(afuera, Vector3.Cross(b - a, b2 - a)) >= 0f;
            ReadOnlySpan<Vector3> esquinas = miraAfuera ? [a, b, b2, a, b2, a2] : [a, a2, b2, a, b2, b];
            foreach (Vector3 p in esquinas) VerticeFranja(p);

            void VerticeFranja(Vector3 p)
            {
                float k = sombreado ? Altura(p.Y, baseSomb, altoSomb) : 1f;
                // Multiplies the wall's own shade by oscuroArriba at the top, easing to 1 at the
                // bottom, where the strip blends into the wall if baseSomb and altoSomb are the
                // wall's. With oscuroArriba 0.6 the middle gets 0.8. Height is measured from the
                // higher end of the edge.
                k *= 1f + (oscuroArriba - 1f) * Calc.Clamp01((p.Y - (yTop - alto)) / alto);
                // The index comes first: v.Count is the place that the next line fills.
                t.Add(v.Count);
                v.Add(p);
                n.Add(afuera);
                uv.Add(Plano(p, afuera) * escala);
                surfaces.Add(new((int)s, 0f));
                c.Add(new(lineal.R * k, lineal.G * k, lineal.B * k));
            }
        }

        /// <summary>
        /// The arrays are copies, so the lists can be emptied and filled again without touching the
        /// finished mesh.
        /// </summary>
        public Mesh Finish(string name) => new Mesh(name)
        {
            Positions = [.. v], Normals = [.. n], Colors = [.. c], Uv = [.. uv], Uv2 = [.. surfaces], Triangles = [.. t],
        }.RecalculateBounds();
    }
}
