/*
 * Three constant tables hold the street furniture of town blocks as plain text, with no logic of
 * their own. Blank lines part the templates, runs of spaces part the columns, and a dash keeps an
 * unused column in place so that the later ones do not shift. The compiler checks none of this, so
 * a misspelt piece or a missing dash still builds. Coordinates are measured from the middle of the
 * block and stay within 8.6 on both axes. For example "arbol -6.0 -8.2 - COPA:M:1.00 nf
 * no=RURAL,BOSQUE" reads as a tree at x -6, z -8.2, with no facing, then its kind and its options.
 */
namespace Kuvra;

// What stands on the pavements of a block. A template is a heading with its options, its pieces, and after "borde:" the
// fewer ones for blocks on the edge of town. A piece: what, x, z, where it looks, which one, options.
public static partial class GeneradorPueblo
{
    /// <summary>
    /// Lines that share a spot are alternatives, parted by no= and solo= with the same list of
    /// profiles. P02 has four trees at z -8.2 as COPA:M:1.00 with no=RURAL,BOSQUE, and again as
    /// COPA:G:1.25 with solo=RURAL,BOSQUE; P07 does so with COSTA and P08 with BOSQUE. Change both
    /// lists together, or a profile gets two trees on one spot or none. In a tree's code the letter
    /// and the number move together: C goes with 0.72 or 0.75, M with 1.00 or 1.05, G with 1.25 and
    /// more. Each borde list has three pieces without such filters, and may move or add one, as the
    /// valla of P12.
    /// </summary>
    const string PLANTILLAS_RESIDENCIALES = """
        # P01 | La esquina del kiosco | kiosco=SO:S
        cajones      -6.0  -8.2  camara  -
        bici         -4.0  -7.8  E       -
        tacho        -2.6  -8.5  -       -
        farol        -8.3  -6.2  -       - no=RURAL
        arbol        -1.6   8.2  -       ALAMO:G:1.30 nf
        arbol         1.6   8.2  -       ALAMO:G:1.30 nf
        arbol         0.0   0.0  -       COPA:G:1.40
        borde:
        cajones      -6.0  -8.2  camara  -
        arbol        -1.6   8.2  -       ALAMO:G:1.30 nf
        arbol         0.0   0.0  -       COPA:G:1.40

        # P02 | La cuadra de los platanos | kiosco=SO:S
        arbol        -6.0  -8.2  -       COPA:M:1.00 nf no=RURAL,BOSQUE
        arbol        -2.0  -8.2  -       COPA:M:1.00 nf no=RURAL,BOSQUE
        arbol         2.0  -8.2  -       COPA:M:1.00 nf no=RURAL,BOSQUE
        arbol         6.0  -8.2  -       COPA:M:1.00 nf no=RURAL,BOSQUE
        arbol        -6.0  -8.2  -       COPA:G:1.25 nf solo=RURAL,BOSQUE
        arbol        -2.0  -8.2  -       COPA:G:1.25 nf solo=RURAL,BOSQUE
        arbol         2.0  -8.2  -       COPA:G:1.25 nf solo=RURAL,BOSQUE
        arbol         6.0  -8.2  -       COPA:G:1.25 nf solo=RURAL,BOSQUE
        banco        -4.0 -8.45  calle   - no=INDUSTRIAL
        tacho       -5.25 -8.55  -       - no=INDUSTRIAL
        tendedero     0.0   0.0  N       -
        borde:
        arbol        -4.8  -8.2  -       COPA:M:1.00 nf
        arbol         0.0  -8.2  -       COPA:M:1.00 nf
        arbol         4.8  -8.2  -       COPA:M:1.00 nf

        # P03 | Patios con ropa tendida
        tendedero     0.0   1.0  N       -
        tendedero     0.0  -1.0  N       -
        maceta        1.9   0.0  -       flor:0
        maceta       -1.9   0.0  -       flor:1
        arbol         0.0   4.6  -       REDONDO:C:0.72
        hidrante     -8.5  -6.0  camara  -
        luminaria    -8.3   1.4  -       - no=RURAL
        borde:
        tendedero     0.0   1.0  N       -
        tendedero     0.0  -1.0  N       -
        arbol         0.0   4.6  -       REDONDO:C:0.72

        # P04 | La vereda florida | perfiles=CLASICO,CENTRO,RIO,COSTA,LOMA,INDUSTRIAL
        cantero      -1.5  -8.2  N       -
        cantero       1.5  -8.2  N       -
        arbol        -8.2  -1.6  -       REDONDO:M:1.00 nf
        arbol        -8.2   1.6  -       REDONDO:M:1.00 nf
        maceta       -7.0 -8.45  -       flor:3 no=INDUSTRIAL
        luminaria    -8.3  -6.0  -       -
        tacho        -8.5  -5.4  -       -
        borde:
        cantero      -1.5  -8.2  N       -
        cantero       1.5  -8.2  N       -
        arbol        -8.2  -1.8  -       REDONDO:M:1.00 nf

        # P05 | La cuadra tranquila | kiosco=SO:S
        arbol         0.0   0.0  -       COPA:G:1.46
        buzon        -6.0 -8.45  camara  -
        luminaria    -8.3   0.0  -       - no=RURAL
        maceta        1.4  -1.4  -       flor:4 no=INDUSTRIAL
        maceta       -1.4  -1.4  -       flor:4 no=INDUSTRIAL
        borde:
        arbol         0.0   0.0  -       COPA:G:1.46
        buzon        -6.0 -8.45  camara  -
        luminaria    -8.3   0.0  -       -

        # P06 | La parada de los alamos | no=BOSQUE
        parada        0.0 -8.15  calle   -
        tacho         1.8  -8.5  -       -
        arbol        -3.6  -8.2  -       ALAMO:G:1.30 nf
        arbol         3.6  -8.2  -       ALAMO:G:1.30 nf
        cabina       -8.2  -1.6  O       - no=RURAL
        arbol         0.0   0.0  -       COPA:M:1.00
        buzon       -8.45  -6.0  camara  -
        borde:
        parada        0.0 -8.15  calle   -
        tacho         1.8  -8.5  -       -
        arbol        -3.6  -8.2  -       ALAMO:G:1.30 nf

        # P07 | Los alamos del fondo | kiosco=SO:S
        arbol        -6.0   8.2  -       ALAMO:G:1.30 nf no=COSTA
        arbol        -2.0   8.2  -       ALAMO:G:1.30 nf no=COSTA
        arbol         2.0   8.2  -       ALAMO:G:1.30 nf no=COSTA
        arbol         6.0   8.2  -       ALAMO:G:1.30 nf no=COSTA
        arbol        -6.0   8.2  -       PINOALTO:M:1.00 solo=COSTA
        arbol        -2.0   8.2  -       PINOALTO:M:1.00 solo=COSTA
        arbol         2.0   8.2  -       PINOALTO:M:1.00 solo=COSTA
        arbol         6.0   8.2  -       PINOALTO:M:1.00 solo=COSTA
        buzon       -8.45  -6.0  camara  -
        tendedero     0.0   4.0  E       -
        maceta       -2.3 -8.45  -       flor:0 no=INDUSTRIAL
        maceta        2.3 -8.45  -       flor:0 no=INDUSTRIAL
        borde:
        arbol        -4.8   8.2  -       ALAMO:G:1.30 nf
        arbol         0.0   8.2  -       ALAMO:G:1.30 nf
        arbol         4.8   8.2  -       ALAMO:G:1.30 nf

        # P08 | El otonio en la esquina | no=INDUSTRIAL
        arbol        -1.5  -8.2  -       OTONIO:G:1.25 no=BOSQUE
        arbol        -8.2  -1.5  -       OTONIO:G:1.25 no=BOSQUE
        arbol        -1.5  -8.2  -       OTONIO:M:1.05 solo=BOSQUE
        arbol        -8.2  -1.5  -       OTONIO:M:1.05 solo=BOSQUE
        banco        -3.7 -8.45  calle   -
        tacho        -5.0 -8.55  -       -
        buzon       -8.45  -6.0  camara  - no=RURAL
        tendedero     0.0  -0.8  N       -
        borde:
        arbol        -1.6  -8.2  -       OTONIO:G:1.25
        arbol        -8.2  -1.6  -       OTONIO:G:1.25
        banco        -3.7 -8.45  calle   -

        # P09 | La obra
        contenedor    0.0  -5.0  S       -
        tacho         0.4  -6.7  -       -
        arbol        -1.4  -8.2  -       COPA:M:1.00 nf
        arbol         1.4  -8.2  -       COPA:M:1.00 nf
        hidrante     -6.0  -8.5  camara  - no=RURAL
        maceta       -2.0   0.0  -       flor:0
        valla        -8.3  -4.8  O       - solo=INDUSTRIAL
        borde:
        contenedor    0.0  -5.0  S       -
        valla        -8.3  -4.8  O       -
        arbol        -1.4  -8.2  -       COPA:M:1.00 nf

        # P10 | Los pinos del vecino | perfiles=BOSQUE,LOMA,RIO,RURAL,CLASICO,INDUSTRIAL
        arbol         0.0   0.0  -       PINOALTO:M:1.00
        arbol         0.0  -4.4  -       PINO:C:0.72
        arbol        -4.4   0.0  -       PINO:C:0.72
        farol        -6.0 -8.35  -       -
        tacho        -5.4 -8.55  -       -
        hidrante     -8.5  -6.0  camara  -
        borde:
        arbol         0.0   0.0  -       PINOALTO:M:1.00
        arbol         0.0  -4.4  -       PINO:C:0.72
        farol        -6.0 -8.35  -       -

        # P11 | El cumpleanios | no=INDUSTRIAL
        globo        -5.8 -8.25  -       -
        globo        -3.8 -8.25  -       -
        bici          0.0 -0.75  E       - no=RURAL
        arbol         0.0   0.0  -       OTONIO:G:1.35
        maceta       -7.0 -8.45  -       flor:celeste
        maceta      -8.45  -7.0  -       flor:1
        borde:
        arbol         0.0   0.0  -       OTONIO:G:1.35
        globo        -5.8 -8.25  -       -
        globo        -3.8 -8.25  -       -

        # P12 | La esquina completa | kiosco=SO:S
        parada      -8.15   0.0  calle   -
        tacho        -8.5   1.8  -       -
        cabina       -1.8  -8.2  O       - no=INDUSTRIAL
        arbol         1.6  -8.2  -       COPA:M:1.00
        buzon        -6.0 -8.45  camara  -
        farol        -8.3  -6.0  -       -
        cajones      -4.0 -8.35  camara  - solo=CLASICO,RIO,COSTA,LOMA
        contenedor    0.0  -5.0  S       - solo=CENTRO,INDUSTRIAL
        borde:
        parada      -8.15   0.0  calle   -
        cabina       -1.8  -8.2  O       -
        valla        -5.0  -8.3  S       -
        """;

    /// <summary>
    /// The indentation of the closing quotes is cut from each line, so headings and pieces start at
    /// column zero in the string; a line of text indented less than those quotes does not compile.
    /// No piece here has its own no= or solo=, so a template suits a profile as a whole, by its
    /// heading. Only C4 names profiles, which leaves C1 to C3 for RURAL, BOSQUE and INDUSTRIAL.
    /// Each borde list repeats lines of the full one unchanged: C1 has five trees 2.5 apart from x
    /// -5 to 5, and its edge keeps the three from -2.5 to 2.5. A piece moved in one list must be
    /// moved in the other too.
    /// </summary>
    const string PLANTILLAS_COMERCIALES = """
        # C1 | La cortina de alamos
        arbol        -5.0   8.2  -       ALAMO:M:1.00 nf
        arbol        -2.5   8.2  -       ALAMO:M:1.00 nf
        arbol         0.0   8.2  -       ALAMO:M:1.00 nf
        arbol         2.5   8.2  -       ALAMO:M:1.00 nf
        arbol         5.0   8.2  -       ALAMO:M:1.00 nf
        banco        -1.7  -2.4  N       -
        luminaria     0.0  -2.4  -       -
        tacho         0.6  -2.5  -       -
        borde:
        arbol        -2.5   8.2  -       ALAMO:M:1.00 nf
        arbol         0.0   8.2  -       ALAMO:M:1.00 nf
        arbol         2.5   8.2  -       ALAMO:M:1.00 nf

        # C2 | La feria de la vereda
        cajones      -6.1   1.5  -       -
        maceta        2.9   1.6  -       flor:2
        maceta        6.9   1.6  -       flor:2
        bici         -8.4   4.2  N       -
        banco        -1.7  -2.4  N       -
        tacho        -0.4  -2.5  -       -
        luminaria     4.6  -2.4  -       -
        arbol        -8.2  -4.0  -       REDONDO:M:1.00
        borde:
        cajones      -6.1   1.5  -       -
        bici         -8.4   4.2  N       -
        banco        -1.7  -2.4  N       -

        # C3 | La parada de la galeria
        parada        0.0  -8.3  calle   -
        tacho         1.8  -8.6  -       -
        luminaria    -5.5   8.5  -       -
        luminaria     0.0   8.5  -       -
        luminaria     5.5   8.5  -       -
        buzon        -6.4   8.4  camara  -
        banco         0.0  -2.4  N       -
        arbol        -8.2  -4.0  -       COPA:M:1.00
        borde:
        parada        0.0  -8.3  calle   -
        tacho         1.8  -8.6  -       -
        luminaria     0.0   8.5  -       -

        # C4 | La plaza seca del globo | perfiles=CENTRO,CLASICO,RIO,COSTA,LOMA
        globo        -6.0  -1.6  -       -
        cantero      -4.8  -5.6  N       -
        cantero       4.8  -5.6  N       -
        banco        -1.7  -5.4  calle   -
        banco         1.7  -5.4  calle   -
        luminaria     0.0  -5.4  -       -
        tacho         3.0  -5.5  -       -
        arbol         0.0   8.2  -       OTONIO:M:1.00
        arbol        -8.2  -0.5  -       OTONIO:M:1.00
        borde:
        globo        -6.0  -1.6  -       -
        banco        -1.7  -5.4  calle   -
        luminaria     0.0  -5.4  -       -
        """;

    /// <summary>
    /// E3 is the only template here without perfiles=, and so the only one open to RURAL; BOSQUE
    /// has just E3 and E6. Narrowing E3 would leave RURAL with no layout in this table. The
    /// arbolcentro pieces carry the code of their own template, E3 or E6, in the column that says
    /// which one, so that code appears in the heading and again in the piece, for E3 in both lists.
    /// In E5 the four pots at z -8.4 are written twice, flor:0 with no=COSTA and flor:1 with
    /// solo=COSTA, so that one set stands for any profile; move them in pairs.
    /// </summary>
    const string PLANTILLAS_EDIFICIOS = """
        # E1 | La cuadra de las luminarias | perfiles=CENTRO,CLASICO,LOMA,INDUSTRIAL
        luminaria    -5.5  -8.5  -       -
        luminaria     5.5  -8.5  -       -
        banco         0.0  -8.4  calle   -
        tacho         1.3  -8.6  -       -
        luminaria    -8.5  -5.5  -       -
        luminaria    -8.5   0.0  -       -
        luminaria    -8.5   5.5  -       -
        buzon         8.4  -6.0  camara  -
        borde:
        luminaria    -5.5  -8.5  -       -
        luminaria     5.5  -8.5  -       -
        luminaria    -8.5   0.0  -       -

        # E2 | La alameda | perfiles=CENTRO,CLASICO,RIO,COSTA
        arbol        -5.0  -8.2  -       ALAMO:C:0.75 nf
        arbol        -2.5  -8.2  -       ALAMO:C:0.75 nf
        arbol         0.0  -8.2  -       ALAMO:C:0.75 nf
        arbol         2.5  -8.2  -       ALAMO:C:0.75 nf
        arbol         5.0  -8.2  -       ALAMO:C:0.75 nf
        luminaria    -8.5  -5.5  -       -
        banco        -8.4   0.0  calle   -
        tacho        -8.6   1.3  -       -
        borde:
        arbol        -2.5  -8.2  -       ALAMO:C:0.75 nf
        arbol         0.0  -8.2  -       ALAMO:C:0.75 nf
        arbol         2.5  -8.2  -       ALAMO:C:0.75 nf

        # E3 | El pulmon
        arbolcentro   0.0   0.0  -       E3
        cantero       0.0  -8.2  N       -
        cantero       0.0   8.2  N       -
        banco        -8.4   0.0  calle   -
        tacho        -8.6   1.3  -       -
        luminaria    -8.5  -5.5  -       -
        luminaria    -8.5   5.5  -       -
        borde:
        arbolcentro   0.0   0.0  -       E3
        cantero       0.0  -8.2  N       -
        luminaria    -8.5  -5.5  -       -

        # E4 | La parada | perfiles=CENTRO,CLASICO,RIO,LOMA,COSTA
        parada        0.0  -8.3  calle   -
        tacho         1.8  -8.6  -       -
        luminaria    -8.5  -5.5  -       -
        luminaria    -8.5   5.5  -       -
        arbol        -8.2   0.0  -       OTONIO:C:0.72
        buzon        -6.0  -8.4  camara  -
        hidrante      8.5  -6.0  camara  -
        borde:
        parada        0.0  -8.3  calle   -
        tacho         1.8  -8.6  -       -
        luminaria    -8.5  -5.5  -       -

        # E5 | La vereda de las macetas | perfiles=CENTRO,CLASICO,COSTA,RIO
        maceta       -6.0  -8.4  -       flor:0 no=COSTA
        maceta       -2.0  -8.4  -       flor:0 no=COSTA
        maceta        2.0  -8.4  -       flor:0 no=COSTA
        maceta        6.0  -8.4  -       flor:0 no=COSTA
        maceta       -6.0  -8.4  -       flor:1 solo=COSTA
        maceta       -2.0  -8.4  -       flor:1 solo=COSTA
        maceta        2.0  -8.4  -       flor:1 solo=COSTA
        maceta        6.0  -8.4  -       flor:1 solo=COSTA
        arbol         0.0  -8.2  -       REDONDO:C:0.72
        banco        -8.4   0.0  calle   -
        luminaria    -8.5   1.4  -       -
        tacho        -8.6  -1.3  -       -
        borde:
        maceta       -2.0  -8.4  -       flor:0
        maceta        2.0  -8.4  -       flor:0
        luminaria    -8.5   1.4  -       -

        # E6 | El pasaje | perfiles=CENTRO,CLASICO,LOMA,BOSQUE
        maceta       -1.6  -8.4  -       flor:1
        maceta        1.6  -8.4  -       flor:1
        luminaria     0.0  -7.0  -       -
        arbolcentro   0.0   0.0  -       E6
        farol        -8.5  -5.5  -       -
        banco        -8.4   0.0  calle   -
        tacho        -8.6   1.3  -       -
        borde:
        maceta       -1.6  -8.4  -       flor:1
        maceta        1.6  -8.4  -       flor:1
        luminaria     0.0  -7.0  -       -

        # E7 | La esquina del almacen | perfiles=CENTRO,CLASICO,RIO,INDUSTRIAL
        cajones       0.4  -8.2  -       -
        maceta       -1.6  -8.4  -       flor:1
        tacho         1.5  -8.6  -       -
        farol        -8.5  -5.5  -       -
        luminaria    -8.5   0.0  -       -
        bici         -8.4   1.2  N       -
        buzon         6.0  -8.4  camara  - no=INDUSTRIAL
        contenedor    8.2  -5.0  S       - solo=INDUSTRIAL
        borde:
        cajones       0.4  -8.2  -       -
        tacho         1.5  -8.6  -       -
        farol        -8.5  -5.5  -       -

        # E8 | La esquina de la cabina | perfiles=CENTRO,CLASICO
        cabina        0.0  -8.2  O       -
        luminaria     1.4  -8.5  -       -
        tacho        -1.0  -8.6  -       -
        arbol        -8.2  -2.5  -       ALAMO:C:0.75 nf
        arbol        -8.2   0.0  -       ALAMO:C:0.75 nf
        arbol        -8.2   2.5  -       ALAMO:C:0.75 nf
        buzon        -8.4  -6.0  camara  -
        borde:
        cabina        0.0  -8.2  O       -
        tacho        -1.0  -8.6  -       -
        arbol        -8.2   0.0  -       ALAMO:C:0.75 nf
        """;
}
