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
