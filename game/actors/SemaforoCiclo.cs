namespace Kuvra;

/// <summary>Switches the three lamps of a traffic light: red, green, amber.</summary>
public partial class SemaforoCiclo : Behaviour
{
    static readonly float[] DURACION = [4.5f, 4.2f, 1.6f];   // seconds of each state
    static readonly int[] PRENDIDA = [0, 2, 1];              // lamp of each state, from the top

    MeshDrawer[] luces = [];
    Material[] matOn = [], matOff = [];
    int estado;
    float t;

    /// <param name="luces">Lamp 0 at the top.</param>
    /// <param name="matOn">Lit, by lamp.</param>
    /// <param name="matOff">Dark, by lamp.</param>
    /// <param name="fase">0 to 9: where in the cycle it begins.</param>
    public void Configurar(MeshDrawer[] luces, Material[] matOn, Material[] matOff, float fase)
    {
        (this.luces, this.matOn, this.matOff) = (luces, matOn, matOff);
        t = 0.4f * fase;
        estado = Calc.Floor(fase) % 3;
        Pintar();
    }

    void Pintar()
    {
        for (int i = 0; i < luces.Length; i++)
            if (luces[i].Alive()) luces[i].Material = i == PRENDIDA[estado] ? matOn[i] : matOff[i];
    }

    protected override void Step(float dt)
    {
        t += dt;
        if (t < DURACION[estado]) return;
        estado = (estado + 1) % 3;
        t = 0f;
        Pintar();
    }
}
