using System.Runtime.CompilerServices;

namespace Kuvra;

// Normals that make a model of many blocks look like one rounded volume.
public static partial class Fabrica
{
    static readonly Dictionary<ClaveVolumen, Mesh> cacheVolumen = [];

    /// <summary>What a bent mesh was made from. Places may differ by a rounding error.</summary>
    public readonly struct ClaveVolumen(Mesh? origen, Matrix4x4 aRaiz, Vector3 centro, float mezcla) : IEquatable<ClaveVolumen>
    {
        const float IGUAL = 1e-10f;   // squared length
        public readonly Mesh? origen = origen;
        public readonly Matrix4x4 aRaiz = aRaiz;
        public readonly Vector3 centro = centro;
        public readonly float mezcla = mezcla;

        public bool Equals(ClaveVolumen o) =>
            ReferenceEquals(origen, o.origen) && mezcla == o.mezcla && (centro - o.centro).LengthSquared() < IGUAL
            && Cerca(aRaiz.M11 - o.aRaiz.M11, aRaiz.M12 - o.aRaiz.M12, aRaiz.M13 - o.aRaiz.M13)
            && Cerca(aRaiz.M21 - o.aRaiz.M21, aRaiz.M22 - o.aRaiz.M22, aRaiz.M23 - o.aRaiz.M23)
            && Cerca(aRaiz.M31 - o.aRaiz.M31, aRaiz.M32 - o.aRaiz.M32, aRaiz.M33 - o.aRaiz.M33)
            && Cerca(aRaiz.M41 - o.aRaiz.M41, aRaiz.M42 - o.aRaiz.M42, aRaiz.M43 - o.aRaiz.M43);

        static bool Cerca(float x, float y, float z) => x * x + y * y + z * z < IGUAL;

        // Coarse, so that keys that differ by a rounding error usually meet.
        static int Grueso(float x) => Calc.Round(x * 64f);
        public override int GetHashCode() => unchecked(
            (((origen == null ? 0 : RuntimeHelpers.GetHashCode(origen)) * 31 + Grueso(aRaiz.M41) + 7 * Grueso(aRaiz.M42) + 13 * Grueso(aRaiz.M43)) * 31
            + Grueso(centro.X) + 7 * Grueso(centro.Y) + 13 * Grueso(centro.Z)) * 31 + mezcla.GetHashCode());
        public override bool Equals(object? o) => o is ClaveVolumen c && Equals(c);
    }

    /// <summary>Bends the normals of a whole model away from a centre, so that its blocks are lit like one round thing.</summary>
    public static void NormalesDeVolumen(Node raiz, Vector3 centroLocal, float mezcla)
    {
        Matrix4x4 aLocal = raiz.ToLocal;
        Recorrer(raiz);

        void Recorrer(Node n)
        {
            if (n.Get<MeshDrawer>() is { } dibujo && dibujo.Mesh.Alive()) dibujo.Mesh = Doblada(dibujo.Mesh, n);
            for (int i = 0; i < n.ChildCount; i++)
                if (n[i].Active) Recorrer(n[i]);
        }

        Mesh Doblada(Mesh origen, Node n)
        {
            Matrix4x4 aRaiz = n.ToWorld * aLocal;
            var clave = new ClaveVolumen(origen, aRaiz, centroLocal, mezcla);
            if (cacheVolumen.TryGetValue(clave, out var lista) && lista.Alive()) return lista;

            Mesh copia = origen.Copy(origen.Name + "_vol");
            Quaternion giro = Quaternion.Inverse(n.Rotation) * raiz.Rotation;
            for (int i = 0; i < copia.Normals.Length; i++)
            {
                Vector3 hacia = Vector3.Transform(copia.Positions[i], aRaiz) - centroLocal;
                if (hacia.Length() <= 1e-5f) continue;
                copia.Normals[i] = Calc.Slerp(copia.Normals[i], giro.Apply(hacia.Unit()).Unit(), mezcla).Unit();
            }
            return cacheVolumen[clave] = copia;
        }
    }
}
