namespace Kuvra;

/// <summary>Everything that we draw in code stands here under its asset path. A file at the same path replaces it.</summary>
public static class Arte
{
    public static void Registrar()
    {
        Efectos.Registrar();
        Assets.Register("gui_skin", () => "plano");
        Assets.Register("Texturas/UI/Pulido/panel_cartoon", PanelCartoon.Hoja);
        Assets.Register("Texturas/UI/Pulido/iconos_cartoon", IconosCartoon.Hoja);
    }
}
