namespace Kuvra;

// What a player orders from buttons and keys. Another town means a new scene: only a few statics cross over.
public partial class KuvraMain
{
    /// <summary>The next scene is a retry: its intro starts the level by itself.</summary>
    public static bool esReintento;

    static void Recargar(bool jugar, bool devastacion, bool reintento = false)
    {
        Campania.autoJugar = jugar;
        Campania.modoDevastacion = devastacion;
        esReintento = reintento;
        Scene.Load(Arranque.Escena);
    }

    public void ElegirPueblo(int i)
    {
        AudioKuvra.Ding();
        Campania.modoDevastacion = false;
        if (i == Campania.actual)   // it stands already, behind the menu
        {
            introT = 0f;
            estado = Estado.Intro;
            AudioKuvra.MusicaDeNivel();
            return;
        }
        Campania.actual = i;
        Recargar(jugar: true, devastacion: false);
    }

    public void PedirIniciarNivel()
    {
        if (introListo || estado != Estado.Intro) return;
        introDespegue = introT;
        introListo = true;
        anuncioT = 0f;   // what the card pack said goes with the intro card: play opens with the goal
        AudioKuvra.Ding();
    }

    public void Reintentar()
    {
        Log.Info("[KUVRA] Reintento del pueblo " + Campania.Actual.nombre);
        TutorialKuvra.Abortar();
        Recargar(jugar: true, Campania.modoDevastacion, reintento: true);
    }

    public void IrAlMenu()
    {
        Log.Info("[KUVRA] Volver al menu");
        TutorialKuvra.Abortar();
        Recargar(jugar: false, devastacion: false);
    }

    public void IniciarDevastacion()
    {
        AudioKuvra.Ding();
        Recargar(jugar: true, devastacion: true);
    }
}
