namespace Kuvra;

/// <summary>Clouds are clusters of faceted puffs whose colours hold light and haze.</summary>
public static partial class GeneradorPueblo
{
    public sealed class Racimo
    {
        public struct Blob
        {
            public Vector3 centro, radios;
            public float plano;      // no vertex lies below
            public float tono;
            public Quaternion rot;
            public bool gema;        // twelve corners instead of forty-two
        }

        public readonly List<Blob> blobs = new(24);
        public void Elipsoide(Vector3 centro, Vector3 radios, float plano, float tono) { }
        public void Elipsoide(bool gema, Vector3 centro, Vector3 radios, float plano, float tono, Quaternion rot) { }
        public Mesh Malla(Color panza, Color medio, Color crema, Color aire, float mezclaAire) => new("Racimo");
    }

    public static void EsferaBase() { }
    public static Mesh ArmarNube(int i, float tormenta, float lej, int hq) => new("Nube");
    public static Mesh ArmarNubeTorre(int i, int hq) => new("NubeTorre");
    public static Mesh ArmarEstrato(int i, float tormenta, int hq) => new("Estrato");
}
