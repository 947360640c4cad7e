/*
 * Defines the immutable pieces that rows of a model are made of and writes them to a mesh builder.
 * Girada and Corrida return a turned or shifted copy, so one row can serve several sides; Poner
 * then sends the piece to a Geometry or to Bloques. A shape overrides Poner only for the builders
 * that can draw it. Changes of surface or cell are pieces too, and act on what is written after
 * them, so the order of a list must be kept.
 */
using static Kuvra.KuvraLowPoly;
using Bloques = Kuvra.GeneradorPueblo.Bloques;

namespace Kuvra;

// The shapes behind the rows: what each one remembers, how it moves, and which of the two mesh builders know it.
public abstract partial record Trozo
{
    protected abstract Trozo Corrida(Vector3 d);
    /// <summary>
    /// The default throws, so a piece sent to a builder that lacks it stops the build with its name
    /// instead of vanishing from the model.
    /// </summary>
    internal virtual void Poner(Geometry g) => throw new InvalidOperationException($"Low-poly meshes have no {GetType().Name}.");
    internal virtual void Poner(Bloques b) => throw new InvalidOperationException($"Block meshes have no {GetType().Name}.");

    sealed record CambioDeSuperficie(Superficie Superficie) : Trozo
    {
        /// <summary>
        /// A change of surface has no place in space, so the same object serves every copy of the
        /// row.
        /// </summary>
        public override Trozo Girada(Quaternion q) => this;
        protected override Trozo Corrida(Vector3 d) => this;
        internal override void Poner(Geometry g) => g.Surface = Superficie;
    }

    /// <summary>
    /// Only block meshes have cells; in a low-poly list this piece throws.
    /// </summary>
    sealed record CambioDeCelda(Celda Celda) : Trozo
    {
        public override Trozo Girada(Quaternion q) => this;
        protected override Trozo Corrida(Vector3 d) => this;
        internal override void Poner(Bloques b) => b.Tile(Celda);
    }

    sealed record Caja(Vector3 Centro, Vector3 Tam, Color Color, Quaternion Orientacion) : Trozo
    {
        /// <summary>
        /// Turns about the model's origin, not the box's centre: with a quarter yaw a box at (0, 1,
        /// 2.5) moves to (2.5, 1, 0). The new turn stands on the left of the product so that it
        /// acts after the box's own.
        /// </summary>
        public override Trozo Girada(Quaternion q) => this with { Centro = q.Apply(Centro), Orientacion = q * Orientacion };
        protected override Trozo Corrida(Vector3 d) => this with { Centro = Centro + d };
        internal override void Poner(Geometry g) => g.Box(Centro, Tam, Color, Orientacion);
        internal override void Poner(Bloques b)
        {
            // A box without a turn takes the overload that has no orientation.
            if (Orientacion.IsIdentity) b.Caja(Centro, Tam, Color);
            else b.Caja(Centro, Orientacion, Tam, Color);
        }
    }

    sealed record CajaAbierta(Cara Cuales, Vector3 Centro, Vector3 Tam, Color Color, Quaternion Orientacion) : Trozo
    {
        public override Trozo Girada(Quaternion q) => this with { Centro = q.Apply(Centro), Orientacion = q * Orientacion };
        protected override Trozo Corrida(Vector3 d) => this with { Centro = Centro + d };
        /// <summary>
        /// The chosen faces are the box's own and go round with its orientation, so a face left out
        /// against a wall stays against that wall.
        /// </summary>
        internal override void Poner(Geometry g) => CarasDeCaja(g, Cuales, Centro, Tam, Color, Orientacion);
    }

    sealed record Cilindro(int Lados, Vector3 Desde, Vector3 Hasta, float Radio, float RadioFin, Color Color) : Trozo
    {
        /// <summary>
        /// Turning the two ends is enough, as they give the direction and the radii do not depend
        /// on it.
        /// </summary>
        public override Trozo Girada(Quaternion q) => this with { Desde = q.Apply(Desde), Hasta = q.Apply(Hasta) };
        protected override Trozo Corrida(Vector3 d) => this with { Desde = Desde + d, Hasta = Hasta + d };
        internal override void Poner(Geometry g) => g.Beam(Desde, Hasta, Radio, Color, Lados, RadioFin);
    }

    sealed record Barra(Vector3 Desde, Vector3 Hasta, float Grosor, Color Color) : Trozo
    {
        public override Trozo Girada(Quaternion q) => this with { Desde = q.Apply(Desde), Hasta = q.Apply(Hasta) };
        protected override Trozo Corrida(Vector3 d) => this with { Desde = Desde + d, Hasta = Hasta + d };
        /// <summary>
        /// Both builders know bars, so a row of them can go into either kind of mesh.
        /// </summary>
        internal override void Poner(Geometry g) => AgroBarra(g, Desde, Hasta, Grosor, Color);
        internal override void Poner(Bloques b) => b.Barra(Desde, Hasta, Grosor, Color);
    }

    /// <summary>Turning moves its centre only: its radii stay along the model's axes.</summary>
    sealed record Bulto(int Semilla, int Lados, Vector3 Centro, Vector3 Radios, Color Color) : Trozo
    {
        /// <summary>
        /// The seed is copied unchanged, so a turned copy gets the same seed for its shape as the
        /// first.
        /// </summary>
        public override Trozo Girada(Quaternion q) => this with { Centro = q.Apply(Centro) };
        protected override Trozo Corrida(Vector3 d) => this with { Centro = Centro + d };
        internal override void Poner(Geometry g) => g.Crown(Centro, Radios, Color, Semilla, Lados, conifer: false);
    }

    sealed record Abertura(Vector3 Centro, float Ancho, float Alto, Quaternion Orientacion, bool Postigos) : Trozo
    {
        public override Trozo Girada(Quaternion q) => this with { Centro = q.Apply(Centro), Orientacion = q * Orientacion };
        protected override Trozo Corrida(Vector3 d) => this with { Centro = Centro + d };
        /// <summary>
        /// Window decides from the centre whether it is lit, so a turned or shifted copy can differ
        /// from the first in its light.
        /// </summary>
        internal override void Poner(Geometry g) => Window(g, Centro, Ancho, Alto, Orientacion, Postigos);
    }

    /// <summary>
    /// Placed by its foot, not its middle: a taller column grows away from Pie, and a turn moves
    /// the foot and tilts the axis.
    /// </summary>
    sealed record Columna(int Lados, Cara Tapas, Vector3 Pie, float Alto, float Radio, float RadioArriba, Color Color, float Fase,
        Quaternion Orientacion) : Trozo
    {
        public override Trozo Girada(Quaternion q) => this with { Pie = q.Apply(Pie), Orientacion = q * Orientacion };
        protected override Trozo Corrida(Vector3 d) => this with { Pie = Pie + d };
        /// <summary>
        /// Block meshes take no choice of end caps, so Tapas has an effect only in the low-poly
        /// version below.
        /// </summary>
        internal override void Poner(Bloques b) => b.Prisma(Lados, Pie, Orientacion, Alto, Radio, RadioArriba, Color, Fase);
        internal override void Poner(Geometry g) =>
            AgroPrisma(g, Lados, (Tapas & Cara.Arriba) != 0, (Tapas & Cara.Abajo) != 0, Pie, Alto, Radio, RadioArriba, Color, Fase, Orientacion);
    }
}
