using System.Globalization;
using System.Text;
using Xunit;

namespace Kuvra.Tests;

public class CampaniaTests
{
    public CampaniaTests()
    {
        Arranque.Preparar();
        Prefs.Open(null);
        Idioma.Cambiar((int)Idioma.Lang.ES);
        Campania.modoDevastacion = false;
    }

    static string Ver(float x) => x.ToString("0.0", CultureInfo.InvariantCulture);

    /// <summary>What a town asks for, in one line.</summary>
    static string Pide(ConfigPueblo c) => c.objetivo switch
    {
        TipoObjetivo.Lista => string.Join(", ", c.listaTipos!.Zip(c.listaCants!, (t, n) => $"{t} {n}")),
        TipoObjetivo.Etapas => string.Join(", ", c.etapas!.Select(e => $"{e.tipoObj ?? e.clave} {e.cant}")),
        TipoObjetivo.Sobrevivir => $"survive {c.e2Puntos} {c.e3Puntos}",
        TipoObjetivo.Obelisco => "obelisk",
        TipoObjetivo.Vehiculos => $"vehicles {c.objetivoValor} +{c.autosExtra}",
        TipoObjetivo.GanarPampero => $"race {c.objetivoValor}",
        _ => $"points {c.objetivoValor}",
    };

    [Theory]
    //          town  asks for                                                  seconds  rival  trucks alert forbidden
    [InlineData(1,  "Tacho 2, Arbol 2",                                          145.0,  9,     0,     0.0,  "")]
    [InlineData(2,  "Tendedero 1, Maceta 4",                                     175.8,  9,     0,     0.0,  "")]
    [InlineData(3,  "Banco 3, Arbol 5",                                          175.8,  9,     0,     0.0,  "")]
    [InlineData(5,  "vehicles 11 +10",                                           188.2,  2,     1,     0.0,  "")]
    [InlineData(6,  "points 1920",                                               188.2,  0,     1,     0.0,  "")]
    [InlineData(9,  "race 3550",                                                 170.4,  0,     2,     0.0,  "")]
    [InlineData(10, "obelisk",                                                   240.4,  9,     3,     0.0,  "")]
    [InlineData(11, "Colectivo 2, Tendedero 1, Auto 4, Vecino 5",                212.8,  0,     2,     0.0,  "Silo 2")]
    [InlineData(13, "nivel 2, Casa 2, puntos 1080",                              212.8,  0,     2,     0.5,  "")]
    [InlineData(14, "vehicles 24 +12",                                           180.9,  0,     3,     0.8,  null)]
    [InlineData(15, "points 3948",                                               244.7,  0,     1,     0.5,  "")]
    [InlineData(43, "nivel 3, Casa 4, puntos 2880, combo 7",                     212.8,  0,     4,     4.0,  "")]
    [InlineData(55, "points 10500",                                              244.7,  0,     4,     2.5,  "")]
    [InlineData(60, "obelisk",                                                   300.0,  9,     6,     5.0,  "")]
    public void Towns_ask_for_what_they_should(int n, string pide, double tiempo, int rival, int camionetas, double alerta, string? prohibido)
    {
        ConfigPueblo c = Campania.Generar()[n - 1];   // played ones may have lost their forbidden kind
        Assert.Equal(pide, Pide(c));
        Assert.Equal(tiempo, c.tiempo, 0.06);
        Assert.Equal((rival, camionetas), (c.rivalNivel, c.maxCamionetas));
        Assert.Equal(alerta, c.alertaInicial, 0.051);
        if (prohibido != null) Assert.Equal(prohibido, c.prohibidoTipo == null ? "" : $"{c.prohibidoTipo} {c.prohibidoMax}");
    }

    /// <summary>Balance of a shipped campaign: whoever means to change a town changes this number too.</summary>
    [Fact]
    public void The_sixty_towns_are_the_ones_we_balanced()
    {
        var todo = new StringBuilder();
        foreach (ConfigPueblo c in Campania.Generar())
            todo.Append($"{Pide(c)}|{Ver(c.tiempo)}|{c.drenajeFactor:0.000}|{c.alertaInicial:0.00}")
                .Append($"|{c.rivalNivel}|{c.sondaDanio:0.00}|{c.maxCamionetas}|{c.radioManzanas}")
                .Append($"|{c.perfil}|{c.prohibidoTipo}{c.prohibidoMax}|{c.sinFuerza}{c.sinCazatormentas}{c.misionesTutorial}{c.esDesafio}{c.esRespiro}")
                .Append($"{c.masCampo}{c.masEdificios}{c.sinEdificiosAltos}{c.edificiosSuaves}|{c.sol.R:0.00}{c.cieloHorizonte.B:0.00}\n");
        uint huella = 2166136261;
        foreach (char letra in todo.ToString()) huella = (huella ^ letra) * 16777619;
        Assert.Equal(2606651334u, huella);
    }

    [Fact]
    public void Quotas_ask_for_one_size_a_level()
    {
        for (int perfil = 0; perfil < PerfilPueblo.NOMBRES.Length; perfil++)
            for (int nivel = 1; nivel <= 4; nivel++)
                foreach (Campania.Cuota c in Campania.CuotaDe(perfil, nivel))
                    Assert.Equal(nivel, Campania.ClaseDe(c.tipo));
        Assert.Equal((3, 0), (Campania.CuotaTotalDe(PerfilPueblo.Rural, "Auto", 2), Campania.CuotaTotalDe(PerfilPueblo.Clasico, "Vaca", 0)));
        Assert.Equal("Casa", Campania.CuotaDe(99, 9)[0].tipo);
    }

    [Theory]
    [InlineData(2, "", "", 3)]
    [InlineData(3, "Estatua", "Iglesia", 3)]
    [InlineData(7, "", "", 3)]
    [InlineData(8, "Estatua", "Molino", 3)]
    [InlineData(14, "TanqueAgua", "Chimenea", 4)]
    [InlineData(40, "", "", 4)]
    [InlineData(41, "Estatua", "Iglesia", 5)]
    public void Loot_fits_its_town(int n, string tipo, string otro, int clase) =>
        Assert.Equal((tipo, otro, clase), (Campania.TipoBotin(n - 1), Campania.TipoBotinAlternativo(n - 1), Campania.ClaseBotinDe(n - 1)));

    [Fact]
    public void Texts_follow_the_language()
    {
        Assert.Contains("2 tachos y 2 ", Campania.PUEBLOS[0].objetivoTexto);
        string antes = Campania.PUEBLOS[5].objetivoTexto;
        Assert.Contains("1.920", antes);
        Idioma.Cambiar((int)Idioma.Lang.EN);
        Assert.NotEqual(antes, Campania.PUEBLOS[5].objetivoTexto);
        Idioma.Cambiar((int)Idioma.Lang.JA);
        Assert.Equal("ゴミ箱×2と木×2を吸いこめ", Campania.PUEBLOS[0].objetivoTexto);
        Assert.All(Campania.PUEBLOS, c =>
            Assert.DoesNotContain("¿", c.nombre + c.apodo + c.objetivoTexto + c.estrella2Texto + c.estrella3Texto + c.prohibidoTexto));
    }

    [Fact]
    public void Progress_survives_the_program()
    {
        string folder = Directory.CreateTempSubdirectory("kuvra").FullName, file = Path.Combine(folder, "kuvra.json");
        try
        {
            Prefs.Open(file);
            Campania.GuardarEstrellas(0, 2);
            Campania.GuardarEstrellas(0, 1);         // a worse result changes nothing
            Assert.True(Campania.GuardarRecord(0, 500));
            Assert.False(Campania.GuardarRecord(0, 400));
            Campania.GuardarBotin(2, EstadoBotin.DelRival, save: true);
            Campania.AgregarCarta("turbo");
            Campania.AgregarCarta("iman");
            Assert.False(Campania.AgregarCarta("rayos"));
            Campania.ReemplazarCarta(0, "escudo");
            Campania.ConsumirCarta("iman");
            Prefs.Close();

            Prefs.Open(file);
            Assert.Equal((2, 500, EstadoBotin.DelRival), (Campania.Estrellas(0), Campania.Record(0), Campania.Botin(2)));
            Assert.Equal(["escudo"], Campania.Cartas());
            Assert.Equal((true, false, 1), (Campania.Desbloqueado(1), Campania.Desbloqueado(2), Campania.SiguientePendiente()));
        }
        finally
        {
            Prefs.Open(null);
            Directory.Delete(folder, true);
        }
    }

    [Fact]
    public void Broken_progress_reads_as_what_is_left_of_it()
    {
        Prefs.Set("kuvra_botines", "12x");
        Prefs.Set("kuvra_cartas", ",turbo,,iman,rayos");
        Assert.Equal((EstadoBotin.Nuestro, EstadoBotin.DelRival), (Campania.Botin(0), Campania.Botin(1)));
        Assert.All([2, 59, -1], pueblo => Assert.Equal(EstadoBotin.Ninguno, Campania.Botin(pueblo)));
        Assert.Equal(["turbo", "iman"], Campania.Cartas());
    }
}
