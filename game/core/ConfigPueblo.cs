using System.Diagnostics.CodeAnalysis;

namespace Kuvra;

/// <summary>What a town asks of the player, as <see cref="ConfigPueblo.objetivo"/> holds it.</summary>
public static class TipoObjetivo
{
    public const int Puntos = 0, Vehiculos = 1, Sobrevivir = 2, GanarPampero = 3, Obelisco = 4, Lista = 5, Etapas = 6;
}

/// <summary>The kind of a town, as <see cref="ConfigPueblo.perfil"/> holds it.</summary>
public static class PerfilPueblo
{
    public const int Clasico = 0, Rio = 1, Centro = 2, Rural = 3, Costa = 4, Industrial = 5, Loma = 6, Bosque = 7;
    public static readonly string[] NOMBRES = ["Clasico", "Rio", "Centro", "Rural", "Costa", "Industrial", "Loma", "Bosque"];
}

/// <summary>One link of a chain of goals.</summary>
public struct EtapaObjetivo(string clave, string? tipoObj, int cant, string claveTexto)
{
    public string clave = clave;             // tipo, puntos, vuelcos, soplidos, combo or nivel
    public string? tipoObj = tipoObj;
    public int cant = cant;
    public string claveTexto = claveTexto;
    public string texto = "";
}

/// <summary>A town: its goal, how hard it is, how big, and its colours.</summary>
public sealed class ConfigPueblo
{
    /// <summary>Two values of <see cref="rivalNivel"/> that no storm's level has.</summary>
    public const int RIVAL_AL_EMPEZAR = 0, SIN_RIVAL = 9;

    public string nombre = "", apodo = "", objetivoTexto = "", estrella2Texto = "", estrella3Texto = "";

    /// <summary>The number of its kind of goal. What follows from that is asked of <see cref="meta"/>.</summary>
    public int objetivo { get; [MemberNotNull(nameof(meta))] set { field = value; meta = Meta.Nueva(value, this); } }
    public Meta meta { get; private set; }
    public ConfigPueblo() => objetivo = TipoObjetivo.Puntos;

    public int objetivoValor;
    public int e2Puntos, e3Puntos;
    public string[]? listaTipos;
    public int[]? listaCants;
    public EtapaObjetivo[]? etapas;
    public string? prohibidoTipo;            // none: nothing is forbidden
    public int prohibidoMax;                 // so many may be swallowed; one more loses the match
    public string? prohibidoTexto;
    public bool esDesafio, esRespiro;
    public float tiempo = 150f;              // seconds
    public float drenajeFactor = 1f;
    public float alertaInicial;
    public int rivalNivel = SIN_RIVAL;       // the rival comes when the storm reaches this level
    public bool sinFuerza, sinCazatormentas, misionesTutorial;
    public float sondaDanio = 9f;
    public int maxCamionetas = 3;
    public int radioManzanas = 4;            // blocks around the central one, 0 to 4
    public int autosExtra;
    public bool masCampo, masEdificios, sinEdificiosAltos, edificiosSuaves;
    public int perfil;
    public Color sol = new(1f, 0.68f, 0.42f), niebla = new(0.93f, 0.62f, 0.52f),
        cieloCenit = new(0.3f, 0.27f, 0.52f), cieloMedio = new(0.93f, 0.52f, 0.47f), cieloHorizonte = new(1f, 0.78f, 0.48f);
}
