namespace Kuvra;

static partial class Guardarropa
{
    static Pieza[] Sol()
    {
        Color vidrio = new(0.08f, 0.08f, 0.1f), marco = new(0.22f, 0.22f, 0.26f), reflejo = new(0.55f, 0.6f, 0.7f);
        return
        [
            .. Par(s => Caja("Marco", marco, new(1.1f * s, 0f, 2.22f), new(2.05f, 1.9f, 0.14f))),
            .. Par(s => Caja("Vidrio", vidrio, new(1.1f * s, 0f, 2.34f), new(1.85f, 1.7f, 0.14f))),
            .. Par(s => Caja("Reflejo", reflejo, new(1.1f * s - 0.35f, 0.42f, 2.44f), new(0.85f, 0.16f, 0.06f), new(0f, 0f, 45f))),
            .. Par(s => Caja("Reflejito", reflejo, new(1.1f * s - 0.62f, 0.02f, 2.44f), new(0.34f, 0.1f, 0.06f), new(0f, 0f, 45f))),
            .. Par(s => Caja("Patilla", marco, new(2.15f * s, 0.25f, 1.35f), new(0.16f, 0.2f, 1.6f), new(0f, 14f * s, 0f))),
            Caja("Puente", marco, new(0f, 0.3f, 2.28f), new(0.55f, 0.22f, 0.16f)),
        ];
    }

    static Pieza[] Nerd()
    {
        Color marron = new(0.42f, 0.26f, 0.12f), marronOscuro = new(0.2f, 0.14f, 0.08f), curita = new(0.94f, 0.92f, 0.86f);
        return
        [
            .. Par(s => Caja("MarcoArr", marron, new(1.1f * s, 0.95f, 2.25f), new(2.1f, 0.26f, 0.2f))),
            .. Par(s => Caja("MarcoAba", marron, new(1.1f * s, -0.95f, 2.25f), new(2.1f, 0.26f, 0.2f))),
            .. Par(s => Caja("MarcoExt", marron, new(2.05f * s, 0f, 2.25f), new(0.26f, 2.1f, 0.2f))),
            .. Par(s => Caja("MarcoInt", marron, new(0.15f * s, 0f, 2.25f), new(0.26f, 2.1f, 0.2f))),
            .. Par(s => Caja("Patilla", marronOscuro, new(2.2f * s, 0.35f, 1.35f), new(0.18f, 0.22f, 1.7f), new(0f, 14f * s, 0f))),
            Caja("Puente", marron, new(0f, 0.35f, 2.25f), new(0.6f, 0.24f, 0.18f)),
            Caja("Curita", curita, new(0f, 0.35f, 2.34f), new(0.52f, 0.3f, 0.08f), new(0f, 0f, 24f)),
        ];
    }

    static Pieza[] Antifaz()
    {
        Color violeta = new(0.25f, 0.12f, 0.38f), violetaOscuro = new(0.15f, 0.07f, 0.24f), oro = new(1f, 0.8f, 0.25f);
        return
        [
            Caja("BandaArr", violeta, new(0f, 0.92f, 2.16f), new(4.7f, 0.55f, 0.16f)),
            Caja("BandaAba", violeta, new(0f, -0.88f, 2.16f), new(4.7f, 0.46f, 0.16f)),
            Caja("Centro", violeta, new(0f, 0.02f, 2.14f), new(0.62f, 1.9f, 0.16f)),
            .. Par(s => Caja("BandaExt", violeta, new(2.1f * s, 0.02f, 2.14f), new(0.5f, 1.9f, 0.16f))),
            .. Par(s => Caja("Punta", violetaOscuro, new(2.8f * s, 0.2f, 1.8f), new(1f, 0.6f, 0.14f), new(0f, 24f * s, -12f * s))),
            .. Par(s => Bola("Remache", 6, 4, oro, new(2.35f * s, 0.1f, 2.05f), new(0.22f, 0.22f, 0.14f))),
        ];
    }

    static Pieza[] Bigote()
    {
        Color marron = new(0.3f, 0.19f, 0.09f), marronOscuro = new(0.22f, 0.13f, 0.06f);
        return
        [
            .. Par(s => Caja("Centro", marron, new(0.55f * s, -1.62f, 2.2f), new(1.15f, 0.62f, 0.3f), new(0f, 0f, -8f * s))),
            .. Par(s => Caja("Medio", marron, new(1.5f * s, -1.45f, 2.14f), new(0.95f, 0.5f, 0.28f), new(0f, 0f, -22f * s))),
            .. Par(s => Caja("Punta", marronOscuro, new(2.2f * s, -1.08f, 2.06f), new(0.6f, 0.36f, 0.26f), new(0f, 0f, -55f * s))),
            .. Par(s => Caja("Brillo", marronOscuro, new(0.7f * s, -1.4f, 2.38f), new(0.5f, 0.12f, 0.06f), new(0f, 0f, -10f * s))),
            Caja("Nudo", marronOscuro, new(0f, -1.58f, 2.28f), new(0.4f, 0.52f, 0.3f)),
            .. Par(s => Caja("Rulo0", marron, new(2.52f * s, -0.72f, 2.02f), new(0.4f, 0.28f, 0.24f), new(0f, 0f, -95f * s))),
            .. Par(s => Caja("Rulo1", marronOscuro, new(2.42f * s, -0.48f, 2f), new(0.28f, 0.22f, 0.22f), new(0f, 0f, -140f * s))),
            .. Par(s => Caja("Mechon", marron, new(0.95f * s, -2.02f, 2.16f), new(0.22f, 0.38f, 0.2f), new(0f, 0f, 12f * s))),
        ];
    }

    static Pieza[] Monio()
    {
        Color rojo = new(0.85f, 0.16f, 0.2f), bordo = new(0.6f, 0.1f, 0.14f), crema = new(0.97f, 0.93f, 0.84f);
        return
        [
            .. Par(s => Caja("Ala", rojo, new(1.05f * s, -2.75f, 1.72f), new(1.55f, 1f, 0.34f), new(0f, 0f, 9f * s))),
            .. Par(s => Caja("Pliegue", bordo, new(0.55f * s, -2.75f, 1.82f), new(0.55f, 0.72f, 0.3f), new(0f, 0f, 26f * s))),
            .. Par(s => Caja("Lunar", crema, new(1.35f * s, -2.55f, 1.92f), new(0.18f, 0.18f, 0.06f), new(0f, 0f, 45f))),
            .. Par(s => Caja("Lunar2", crema, new(0.95f * s, -3f, 1.92f), new(0.14f, 0.14f, 0.06f), new(0f, 0f, 45f))),
            Caja("Nudo", bordo, new(0f, -2.75f, 1.92f), new(0.6f, 0.66f, 0.36f)),
            .. Par(s => Caja("Colita", bordo, new(0.72f * s, -3.42f, 1.78f), new(0.55f, 0.62f, 0.3f), new(0f, 0f, -16f * s))),
            Caja("CosturaNudo", crema, new(0f, -2.75f, 2.12f), new(0.5f, 0.08f, 0.06f), new(0f, 0f, 90f)),
        ];
    }

    static Pieza[] Parche()
    {
        Color negro = new(0.1f, 0.1f, 0.12f), gris = new(0.22f, 0.22f, 0.26f), cicatriz = new(0.8f, 0.62f, 0.55f), hueso = new(0.95f, 0.93f, 0.86f), hebilla = new(0.62f, 0.65f, 0.71f);
        return
        [
            Caja("ParcheBorde", gris, new(1.1f, 0f, 2.24f), new(2.15f, 2f, 0.12f)),
            Caja("Parche", negro, new(1.1f, 0f, 2.32f), new(1.95f, 1.8f, 0.14f)),
            Caja("CorreaArr", negro, new(-0.4f, 0.95f, 2.14f), new(3.2f, 0.22f, 0.12f), new(0f, 0f, -18f)),
            Caja("CorreaLat", negro, new(2.35f, 0.35f, 1.5f), new(1.3f, 0.22f, 0.12f), new(0f, 35f, 24f)),
            .. Serie(3, k => Caja($"Cicatriz{k}", cicatriz, new(0.75f + 0.35f * k, -1.18f - 0.12f * (k % 2), 2.22f), new(0.4f, 0.1f, 0.08f), new(0f, 0f, 70f))),
            Bola("Calaverita", 6, 4, hueso, new(1.1f, 0.12f, 2.42f), new(0.44f, 0.4f, 0.1f)),
            Caja("CalaMandibula", hueso, new(1.1f, -0.14f, 2.42f), new(0.26f, 0.12f, 0.1f)),
            Caja("CalaOjoI", negro, new(1f, 0.15f, 2.48f), new(0.09f, 0.11f, 0.06f)),
            Caja("CalaOjoD", negro, new(1.2f, 0.15f, 2.48f), new(0.09f, 0.11f, 0.06f)),
            Caja("Hebilla", hebilla, new(-1.35f, 1.25f, 2.1f), new(0.34f, 0.3f, 0.1f), new(0f, 0f, -18f)),
            .. Serie(2, k => Caja($"Puntada{k}", cicatriz, new(0.35f + 1.5f * k, 0.92f - 1.85f * k, 2.3f), new(0.16f, 0.06f, 0.06f), new(0f, 0f, 45f))),
        ];
    }

    static Pieza[] Monoculo()
    {
        Color oro = new(1f, 0.8f, 0.2f), oroViejo = new(0.72f, 0.5f, 0.08f), vidrio = new(0.85f, 0.92f, 0.98f);
        return
        [
            Caja("AroArr", oro, new(1.1f, 1.02f, 2.26f), new(2f, 0.22f, 0.18f)),
            Caja("AroAba", oro, new(1.1f, -1.02f, 2.26f), new(2f, 0.22f, 0.18f)),
            Caja("AroExt", oro, new(2f, 0f, 2.26f), new(0.22f, 2f, 0.18f)),
            Caja("AroInt", oro, new(0.2f, 0f, 2.26f), new(0.22f, 2f, 0.18f)),
            Caja("Brillo", vidrio, new(0.62f, 0.62f, 2.36f), new(0.45f, 0.12f, 0.06f), new(0f, 0f, 45f)),
            .. Serie(6, k => Caja($"Eslabon{k}", k % 2 == 0 ? oro : oroViejo, new(2.1f + 0.15f * k, -1.15f - 0.27f * k, 2.1f - 0.1f * k), new(0.14f, 0.34f, 0.1f), new(0f, 0f, 55f - 8f * k))),
            Bola("Remate", 6, 4, oro, new(2.88f, -2.6f, 1.58f), new(0.26f)),
            Bola("Perla", 6, 4, vidrio, new(1.1f, 1.28f, 2.3f), new(0.24f, 0.24f, 0.18f)),
            .. Serie(4, k => Bola($"Esquina{k / 2 * 2 - 1}{k % 2 * 2 - 1}", 6, 4, oroViejo, new(1.1f + 0.9f * (k / 2 * 2 - 1), 1.02f * (k % 2 * 2 - 1), 2.34f), new(0.18f, 0.18f, 0.12f))),
            Caja("Brillo2", vidrio, new(1.55f, -0.55f, 2.36f), new(0.28f, 0.09f, 0.06f), new(0f, 0f, 45f)),
        ];
    }
}
