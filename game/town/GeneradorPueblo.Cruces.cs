namespace Kuvra;

// What stands at the crossings: lamps with their cables, traffic lights, signs, hydrants.
public static partial class GeneradorPueblo
{
    const float LEJOS_RURAL = 42f;    // dirt towns furnish only the crossings this near, metres
    const float DEL_BORDE = 5.6f;     // lamps at the ends of the streets
    const float DEL_EJE = 5.6f;       // from the middle of a street to its lamps

    // The three places of a corner
    const char SLOT_ESQUINA = 'A', SLOT_SEMAFORO = 'B', SLOT_HIDRANTE = 'D';

    /// <summary>One corner of a block that faces a crossing, with its three places for furniture.</summary>
    public record struct Ochava(int gx, int gz, float sx, float sz, bool valida, bool borde, bool slotA, bool slotB, bool slotD);

    public static void MobiliarioVial(Node mundo, int radio)
    {
        if (radio < 1 || CallesCoords.Count == 0) return;
        var obra = new ObraVial(mundo, radio);
        obra.Cruces();
        obra.Puntas();
        obra.Cables();
        obra.Informar();
    }

    /// <summary>Furnishes the streets of one town, and counts what it puts there.</summary>
    sealed class ObraVial(Node mundo, int radio)
    {
        readonly float[] X = [.. CallesCoords.Order()];   // the streets, the same along both axes
        readonly Node?[,] columnas = new Node?[CallesCoords.Count, CallesCoords.Count];   // the lamp of each crossing
        readonly bool rural = CaminosDeTierra;
        int postes, vanos, semaforos, carteles, hidrantes;

        public void Cruces()
        {
            var cruces = new List<(int x, int y)>(X.Length * X.Length);
            for (int x = 0; x < X.Length; x++)
                for (int y = 0; y < X.Length; y++) cruces.Add((x, y));

            // From the plaza outwards: lamps near the centre come first when lights run out.
            foreach (var (x, y) in cruces.OrderBy(k => MathF.Max(MathF.Abs(X[k.x]), MathF.Abs(X[k.y]))))
            {
                bool lejos = MathF.Abs(X[x]) > LEJOS_RURAL || MathF.Abs(X[y]) > LEJOS_RURAL;
                if (!(rural && lejos) && !EnLago(X[x], X[y])) Cruce(x, y);
            }
        }

        void Cruce(int x, int y)
        {
            int gx = x - radio, gz = y - radio;
            Ochava so = OchavaDe(gx, gz, 1f, 1f, radio), se = OchavaDe(gx + 1, gz, -1f, 1f, radio);
            Ochava no = OchavaDe(gx, gz + 1, 1f, -1f, radio), ne = OchavaDe(gx + 1, gz + 1, -1f, -1f, radio);

            // Arms alternate between the two streets like the squares of a chessboard.
            bool calleEnX = ((x + y) & 1) == 0;
            if (so.valida) columnas[x, y] = ColumnaAlumbrado(mundo, SlotMundo(so, SLOT_ESQUINA), calleEnX, -DEL_EJE);
            else if ((gx, gz) != (0, 0) && se.valida)
            {
                columnas[x, y] = ColumnaAlumbrado(mundo, SlotMundo(se, SLOT_ESQUINA), calleEnX, calleEnX ? -DEL_EJE : DEL_EJE);
                se.slotA = true;
            }
            if (columnas[x, y] != null) postes++;

            float c = CalleCentral();
            if (c >= 1f && !rural && MathF.Abs(MathF.Abs(X[x]) - c) < 0.5f && MathF.Abs(MathF.Abs(X[y]) - c) < 0.5f)
            {
                Ochava opuestaALaPlaza = X[x] > 0f ? (X[y] > 0f ? ne : se) : (X[y] > 0f ? no : so);
                if (radio == 1) Semaforizar(opuestaALaPlaza);
                else foreach (Ochava o in (ReadOnlySpan<Ochava>)[so, se, no, ne]) Semaforizar(o);
            }

            Senalizar(ne, no, se);
            if (!rural && (x + y) % 3 == 0 && se.valida && (radio == 1 || !se.borde))
            {
                Hidrante(mundo, SlotMundo(se, SLOT_HIDRANTE));
                hidrantes++;
            }
        }

        void Semaforizar(Ochava o)
        {
            if (!o.valida) return;
            Semaforo(mundo, SlotMundo(o, SLOT_SEMAFORO));
            semaforos++;
        }

        /// <summary>One sign a crossing, on the first corner with room for it.</summary>
        void Senalizar(Ochava ne, Ochava no, Ochava se)
        {
            foreach (Ochava o in (ReadOnlySpan<Ochava>)[ne, no, se])
            {
                if (!o.valida || o.slotA) continue;
                if (o.borde && radio > 1)
                {
                    if (o == no) continue;
                    return;   // no sign at the edge of the town
                }
                CartelCalle(mundo, SlotMundo(o, SLOT_ESQUINA), 45f);
                carteles++;
                return;
            }
        }

        /// <summary>Lamps where the streets end.</summary>
        public void Puntas()
        {
            if (rural) return;
            MirarQueHay(mundo);
            float borde = MITAD - DEL_BORDE;
            for (int k = 0; k < X.Length; k++)
            {
                Punta(-radio, k - radio, -1f, 1f, new(-borde, 0f, X[k] - DEL_EJE), calleEnX: true);
                Punta(radio, k - radio, 1f, 1f, new(borde, 0f, X[k] - DEL_EJE), calleEnX: true);
            }
            for (int k = 0; k < X.Length; k++)
            {
                Punta(k - radio, -radio, 1f, -1f, new(X[k] - DEL_EJE, 0f, -borde), calleEnX: false);
                Punta(k - radio, radio, 1f, 1f, new(X[k] - DEL_EJE, 0f, borde), calleEnX: false);
            }
        }

        void Punta(int gx, int gz, float sx, float sz, Vector3 p, bool calleEnX)
        {
            if (!OchavaDe(gx, gz, sx, sz, radio).valida) return;
            // A chimney or a house may stand on this very corner: then a little further along the street, out or in.
            Vector3 afuera = (calleEnX ? new Vector3(p.X, 0f, 0f) : new Vector3(0f, 0f, p.Z)).Unit();
            foreach (float corrida in (ReadOnlySpan<float>)[0f, 2.5f, -2.5f, -5f])
            {
                if (!Entra(p + corrida * afuera, 0.3f)) continue;
                p += corrida * afuera;
                break;
            }
            ColumnaAlumbrado(mundo, p, calleEnX, -DEL_EJE);
            postes++;
        }

        /// <summary>From lamp to lamp along x, over dry land.</summary>
        public void Cables()
        {
            Material cable = MatCable();
            for (int i = 0; i < X.Length; i++)
                for (int j = 1; j < X.Length; j++)
                {
                    if (columnas[j - 1, i] is not { } antes || columnas[j, i] is not { } poste) continue;
                    Vector3 a = antes.Position, b = poste.Position;
                    if (MathF.Abs(a.Z - b.Z) > 0.1f || Vector3.Distance(a, b) > 40f || CableTocaAgua(a, b)) continue;
                    Vano(poste, a, b, cable);
                    vanos++;
                }
        }

        public void Informar() =>
            Log.Info($"[VIAL] postes {postes} · vanos {vanos} · semaforos {semaforos} · carteles {carteles}"
                + $" · hidrantes {hidrantes} · piezas de plantilla omitidas {piezasOmitidas}");
    }

    public static Ochava OchavaDe(int gx, int gz, float sx, float sz, int radio)
    {
        int anillo = Math.Max(Math.Abs(gx), Math.Abs(gz));
        bool valida = anillo <= radio && (gx, gz) != (0, 0) && !EsAguaCelda(gx, gz);
        return new(gx, gz, sx, sz, valida, borde: anillo >= radio, slotA: false, slotB: false, slotD: false);
    }

    public static Vector3 SlotMundo(Ochava o, char slot)
    {
        var (p, q) = slot switch { SLOT_SEMAFORO => (8.5f, 7.8f), SLOT_HIDRANTE => (7.8f, 8.5f), _ => (8.4f, 8.4f) };
        return new(PASO * o.gx + o.sx * p, 0f, PASO * o.gz + o.sz * q);
    }
}
