namespace Kuvra;

// What some kinds of prey do besides scoring, and what the announcer shouts about them.
public partial class KuvraMain
{
    const float MOJADO = 4f, DISFRAZ = 7f, AZUCAR = 5f;   // seconds
    const int GOLAZO = 200;                               // points for a ball

    static string[] Frases(string tipo, int cuantas) => [.. Enumerable.Range(0, cuantas).Select(i => $"main.frase.{tipo}.{i}")];

    static readonly string[]
        FRASES_VECINO = Frases("vecino", 5), FRASES_VACA = Frases("vaca", 2), FRASES_AUTO = Frases("auto", 2),
        FRASES_CASA = Frases("casa", 2), FRASES_EDIF = Frases("edificio", 2), FRASES_KIOSCO = Frases("kiosco", 2),
        FRASES_IGLESIA = Frases("iglesia", 1), FRASES_COLECTIVO = Frases("colectivo", 2), FRASES_PELOTA = Frases("pelota", 1),
        FRASES_PERRO = Frases("perrito", 2), FRASES_SILO = Frases("silo", 1), FRASES_GALPON = Frases("galpon", 1),
        FRASES_TENDEDERO = Frases("tendedero", 2), FRASES_PALOMA = Frases("paloma", 1), FRASES_AVION = Frases("avion", 2);

    /// <summary>The phrases about a kind and how often one is heard; 1 is always.</summary>
    static (string[]? frases, float chance) FrasesDe(string tipo) => tipo switch
    {
        "Vecino" => (FRASES_VECINO, 0.35f),
        "Vaca" => (FRASES_VACA, 0.5f),
        "Auto" => (FRASES_AUTO, 0.5f),
        "Tendedero" => (FRASES_TENDEDERO, 0.6f),
        "Paloma" => (FRASES_PALOMA, 0.25f),
        "Casa" => (FRASES_CASA, 1f),
        "Edificio" => (FRASES_EDIF, 1f),
        "Kiosco" => (FRASES_KIOSCO, 1f),
        "Iglesia" => (FRASES_IGLESIA, 1f),
        "Colectivo" => (FRASES_COLECTIVO, 1f),
        "Pelota" => (FRASES_PELOTA, 1f),
        "Perrito" => (FRASES_PERRO, 1f),
        "Silo" => (FRASES_SILO, 1f),
        "Galpon" => (FRASES_GALPON, 1f),
        "Avion" => (FRASES_AVION, 1f),
        _ => (null, 0f),
    };

    void AnuncioPorTipo(string tipo)
    {
        var (frases, chance) = FrasesDe(tipo);
        if (frases == null || (chance < 1f && !Rng.Chance(chance)) || AnuncioOcupado) return;
        Anunciar(Idioma.T(frases[Rng.Range(0, frases.Length)]), 2f);
    }

    /// <summary>A big bite throws the people around into the air.</summary>
    void OndaExpansiva(Vector3 centro, float radio, int clase)
    {
        for (int i = PersonaNPC.Todas.Count - 1; i >= 0; i--)
        {
            PersonaNPC persona = PersonaNPC.Todas[i];
            if (!persona.Alive()) continue;
            Vector3 lejos = (persona.Node.Position - centro).Flat();
            float d = lejos.Length();
            if (d <= 0.5f || d >= radio) continue;
            Vector3 afuera = lejos / d * Rng.Range(5f, 9f);
            persona.SalirVolando(afuera with { Y = Rng.Range(clase + 5f, clase + 8f) });
        }
    }

    void EfectoDeComida(Succionable s)
    {
        switch (s.tipo)
        {
            case "Vaca":
                Fortalecer(10f);
                Anunciar(Idioma.T("main.comida.vaca"), 1.6f);
                break;
            case "Tacho":
                if (combo > 3) AudioKuvra.Puaj(0.7f);
                tachosBanda[Banda]++;
                combo = 0;
                multiplicador = 1;
                comboTimer = 0f;
                Anunciar(Idioma.T("main.comida.basura"), 1.6f);
                break;
            case "Kiosco":
                azucarT = AZUCAR;
                Fortalecer(10f);
                Anunciar(Idioma.T("main.comida.kiosco"), 2f);
                break;
            case "Hidrante":
                mojadoT = MOJADO;
                AudioKuvra.Splash(0.8f);
                Explotar(s.Node.Position + Vector3.UnitY, new(0.4f, 0.7f, 1f), 40);
                Anunciar(Idioma.T("main.comida.empapado"), 2f);
                break;
            case "Tendedero":
                disfrazT = DISFRAZ;
                Anunciar(Idioma.T("main.comida.disfrazado"), 2.5f, prioritario: true);
                break;
            case "Pelota":
                puntos += GOLAZO;
                AgregarPopup(s.Node.Position + 2f * Vector3.UnitY, Idioma.T("main.popup.golazo"), new(0.4f, 1f, 0.5f));
                ChequearObjetivo();
                break;
            case "Paloma":
                comboTimer = CADENA;
                combo++;   // the multiplier follows with the next bite
                break;
            case "Farol" or "Semaforo":
                AudioKuvra.Zap(0.25f, 0.5f);
                break;
        }
    }
}
