/*
 * Gives some kinds of prey an effect beyond their points, picks the announcer's phrase for a kind,
 * and throws people about around a big bite. EfectoDeComida goes by the kind's name as the table
 * in Especie spells it; a kind without a case has no effect here. It acts through fields shared
 * with the rest of the class, such as timers, the chain and the points. Most of its lines have no
 * priority, so the effect holds even when its line is dropped.
 */
namespace Kuvra;

// What some kinds of prey do besides scoring, and what the announcer shouts about them.
public partial class KuvraMain
{
    const float MOJADO = 4f, DISFRAZ = 7f, AZUCAR = 5f;   // seconds
    const int GOLAZO = 200;                               // points for a ball

    void AnuncioPorTipo(string tipo)
    {
        // A kind with seOye 1 skips the roll, while a Vaca at 0.5 speaks up about half the time.
        if (Especie.De(tipo) is not { frases: > 0 } e || (e.seOye < 1f && !Rng.Chance(e.seOye)) || AnuncioOcupado) return;
        // The phrases are numbered from 0, so raising frases for a kind needs a text for each new
        // number.
        Anunciar(Idioma.T($"main.frase.{tipo.ToLowerInvariant()}.{Rng.Range(0, e.frases)}"), 2f);
    }

    /// <summary>A big bite throws the people around into the air.</summary>
    void OndaExpansiva(Vector3 centro, float radio, int clase)
    {
        // Runs backwards, so that a person who drops out of the list on the way does not make the
        // loop skip another.
        for (int i = PersonaNPC.Todas.Count - 1; i >= 0; i--)
        {
            PersonaNPC persona = PersonaNPC.Todas[i];
            if (!persona.Alive()) continue;
            Vector3 lejos = (persona.Node.Position - centro).Flat();
            float d = lejos.Length();
            // The lower bound also keeps the division below away from a length of zero.
            if (d <= 0.5f || d >= radio) continue;
            Vector3 afuera = lejos / d * Rng.Range(5f, 9f);
            // Bigger prey throws higher: size 4 gives an upward speed of 9 to 12.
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
                // Counted before the exit below, so bins that the goal asks for are in the log
                // too.
                tachosBanda[Banda]++;
                if (Campania.Actual.meta.Pide(s.tipo) > 0) break;   // nobody is scolded for what he was sent to fetch
                // Must look at the chain before it is cleared; a short one is lost without the
                // sound.
                if (combo > 3) AudioKuvra.Puaj(0.7f);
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
                // A line with priority would cut off the call of the goal, so this one checks for
                // itself; the disguise works either way.
                if (!AvisoFresco)   // its tag says it too
                    Anunciar(Idioma.T("main.comida.disfrazado"), 2.5f, prioritario: true);
                break;
            case "Pelota":
                puntos += GOLAZO;
                AgregarPopup(s.Node.Position + 2f * Vector3.UnitY, Idioma.T("main.popup.golazo"), new(0.4f, 1f, 0.5f));
                // These points come on top of the prey's own and may be the ones that meet the
                // goal.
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
