/*
 * Checks how coins and wardrobe survive in the stored preferences, and that bought skins reach the
 * storm. Empezar writes a chosen set of stored values and makes Skins forget what it holds in
 * memory, so the next question is answered from storage. Calling Skins.Olvidar again within a test
 * plays the part of a restart. The last test goes on into a real match and looks for the chosen
 * pieces below the storm's nodes.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>Coins and wardrobe, as a new start of the program finds them.</summary>
public class SkinsTests
{
    /// <summary>
    /// The order matters: Olvidar comes last, after the values are written. Values must be int or
    /// string; another type fails at the cast.
    /// </summary>
    static void Empezar(params (string clave, object valor)[] guardado)
    {
        Arranque.Preparar();
        Prefs.Open(null);
        foreach (var (clave, valor) in guardado)
            if (valor is int n) Prefs.Set(clave, n); else Prefs.Set(clave, (string)valor);
        Skins.Olvidar();
    }

    [Fact]
    public void Old_stars_are_paid_out_once()
    {
        // Five stars at 10 coins each join the 40 already there. After the restart the sum must
        // still be 90, not 140.
        Empezar(("kuvra_monedas", 40), ("kuvra3_p0", 3), ("kuvra3_p7", 2));
        Assert.Equal(90, Skins.Monedas());
        Skins.Olvidar();
        Assert.Equal(90, Skins.Monedas());
    }

    [Fact]
    public void A_damaged_wardrobe_keeps_what_can_be_read()
    {
        // Only 2:4 is usable. The others lack a number or the colon, or name a category or option
        // that does not exist.
        Empezar(("kuvra_skins_own", "2:4,x:1,:3,9:0,2:99,4:-1,,7"), ("kuvra_skin_sombrero", 7), ("kuvra_skin_color", 99), ("kuvra_monedas", -20));
        // Asks one index beyond both ends of each category. Option 0 is owned everywhere, whatever
        // the stored text says.
        for (int cat = 0; cat < Skins.CATS; cat++)
            for (int i = -1; i <= Skins.Opciones(cat).Length; i++)
                Assert.Equal(i == 0 || (cat, i) == (2, 4), Skins.Poseida(cat, i));
        Assert.Equal(0, Skins.Equipado(Skins.CAT_SOMBRERO));   // the hard hat was never bought
        Assert.Equal(0, Skins.Equipado(Skins.CAT_COLOR));
        Assert.Equal(0, Skins.Monedas());
    }

    [Fact]
    public void A_hat_costs_its_price_once_and_is_kept()
    {
        // The first value marks the old stars as already paid, so the purse stays at 449, one
        // short of the price of 450.
        Empezar(("kuvra_monedas_migra", 1), ("kuvra_monedas", 449));
        Assert.False(Skins.Comprar(Skins.CAT_SOMBRERO, 10));
        Skins.Equipar(Skins.CAT_SOMBRERO, 10);
        Assert.Equal(0, Skins.Equipado(Skins.CAT_SOMBRERO));
        // A negative gain is ignored. If it counted, the next coin would make 445 and the purchase
        // would fail.
        Skins.GanarMonedas(-5);
        Skins.GanarMonedas(1);
        Assert.True(Skins.Comprar(Skins.CAT_SOMBRERO, 10));
        Assert.False(Skins.Comprar(Skins.CAT_SOMBRERO, 10));
        Assert.False(Skins.GastarMonedas(0));
        Skins.Equipar(Skins.CAT_SOMBRERO, 10);

        Skins.Olvidar();
        Assert.Equal(0, Skins.Monedas());
        Assert.Equal(10, Skins.Equipado(Skins.CAT_SOMBRERO));
        // Stored as category:option in ascending order, with the free option 0 of all five
        // categories written out as well.
        Assert.Equal("0:0,1:0,2:0,2:10,3:0,4:0", Prefs.GetString("kuvra_skins_own"));
    }

    [Fact]
    public void Whatever_the_shop_sells_has_a_name_in_every_language()
    {
        // Builds each pairing of language and option whose key is missing, so a failure lists all
        // the gaps at once.
        var sinNombre = from lengua in Enum.GetValues<Idioma.Lang>()
                        from cat in Enumerable.Range(0, Skins.CATS)
                        from opcion in Skins.Opciones(cat)
                        where !Idioma.Tabla((int)lengua).ContainsKey(opcion.clave)
                        select $"{lengua}: {opcion.clave}";
        Assert.Empty(sinNombre);
    }

    [Fact]
    public void What_was_chosen_is_on_the_storm_of_the_next_match()
    {
        var partida = new PartidaDePrueba();
        Assert.Equal((false, false), (partida.Tornado.sombrero.Alive(), partida.Tornado.accesorio.Alive()));
        Skins.GanarMonedas(2000);
        // Fire, green eyes, the crown, a toxic trail, the mask: no two with the same number.
        (int, int)[] elegidas = [(Skins.CAT_COLOR, 1), (Skins.CAT_OJOS, 2), (Skins.CAT_SOMBRERO, 4), (Skins.CAT_ESTELA, 5), (Skins.CAT_ACCESORIO, 3)];
        foreach (var (cat, idx) in elegidas)
        {
            Assert.True(Skins.Comprar(cat, idx));
            Skins.Equipar(cat, idx);
        }
        // Forces the match to take the choice from storage rather than from memory.
        Skins.Olvidar();
        partida.Cargar(2);
        partida.Vaciar();
        partida.Avanzar(2f);

        Tornado t = partida.Tornado;
        Assert.Contains(Piezas(t.Node), p => EsDe(p, new(0.94f, 0.263f, 0.075f)));   // the foot, a little darker than the fire itself
        Assert.Contains(Piezas(t.pupilaIzq!), p => EsDe(p, new(0.18f, 0.58f, 0.28f)));
        Assert.Contains(Piezas(t.sombrero!), p => p.Node.Name == "Terciopelo");
        Assert.Contains(Piezas(t.accesorio!), p => p.Node.Name == "Centro");
        Assert.Equal((new Color(0.55f, 1f, 0.25f), new Color(0.05f, 0.55f, 0.35f)), (t.estelaA, t.estelaB));
    }

    /// <summary>What shows below a node.</summary>
    static List<MeshDrawer> Piezas(Node nodo)
    {
        List<MeshDrawer> piezas = [];
        nodo.CollectTree(piezas);
        return piezas.FindAll(p => p.Enabled && p.Node.ActiveInTree);
    }

    static bool EsDe(MeshDrawer pieza, Color color)
    {
        Color c = pieza.Material!.BaseColor;
        // The differences of the three channels are added and alpha is ignored: 0.02 in one
        // channel passes, 0.02 in two does not.
        return MathF.Abs(c.R - color.R) + MathF.Abs(c.G - color.G) + MathF.Abs(c.B - color.B) < 0.03f;
    }
}
