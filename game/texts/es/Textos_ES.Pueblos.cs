/*
 * Keeps the names and nicknames of the sixty towns as one block of text, one town to a row.
 * Cargar, in another part of this partial class, passes the block to Textos.Leer as its last
 * argument, apart from the array that holds tables such as SKINS and TUT. The rows have a
 * different shape from those tables: they start with a town number instead of a dotted key, and
 * carry two texts instead of one. Nothing is parsed here, so a slip in a row still compiles.
 */
namespace Kuvra;

public static partial class Textos_ES
{
    /// <summary>
    /// A row is a two-digit number, the name, a bar and the nickname: 17 gives CAPITAL DEL MATE and
    /// "torres, luces y un rival". The bar is what parts the two texts, since both hold spaces and
    /// a nickname may hold commas. Numbers run from 01 to 60 without gaps or repeats; keep that
    /// when adding or moving a town, because the number is the row's only identity. The raw literal
    /// drops the indentation of its closing quotes, so rows begin at their number, and the #
    /// heading travels inside the string as data.
    /// </summary>
    const string PUEBLOS = """
        # name | nickname. Only Spanish names its towns; the other languages show these
        01  VILLA MANSITA         | aprende a ser viento
        02  DOS CASAS UN PERRO    | una calle y ganas de mas
        03  SAUCES LLORONES       | aca el viento tiene hambre
        04  TRES ESQUINAS Y PICO  | el pueblo crece
        05  RINCON DEL BOSTEZO    | sirenas a lo lejos
        06  PUERTO MAREADO        | brisa de mar y bocinas
        07  LA TRANQUERA FLOJA    | campo abierto
        08  LAS PARRAS SECAS      | poca comida, mucho polvo
        09  MOLINO SIN ASPAS      | gira que te gira
        10  EL OBELISQUITO        | el primer gran trofeo
        11  BARRIO EL SUSPIRO     | barrios nuevos
        12  LOMAS DEL PANUELO     | cuestas y techos
        13  CAMPO MUY GRANDE      | vacas hasta el horizonte
        14  LA CHIMENEA TOSE      | humo y chapa
        15  EL PINAR DORMIDO      | el bosque ni se entero
        16  BARRANCA RESBALOSA    | cuidado con el borde
        17  CAPITAL DEL MATE      | torres, luces y un rival
        18  COSTA DESPEINADA      | el viento contra el viento
        19  EL REMOLINO LOCO      | todo da vueltas
        20  OBELISCO REVANCHA     | el segundo trofeo
        21  PAMPA ABURRIDA        | llanura infinita
        22  TORMENTA CON PAN      | se viene la grande
        23  SIETE VIENTOS FLOJOS  | soplan todos juntos
        24  EL ULTIMO FAROL       | queda poca luz
        25  CIUDAD ESTORNUDO      | gris de tormenta
        26  VALLE DE LA SIESTA    | aca no llega el sol
        27  LA FURIA MANSITA      | sin frenos
        28  VIENTOS ENREDADOS     | nada queda quieto
        29  EL OJO QUE TODO VE    | el centro de todo
        30  OBELISCAZO 3          | todo junto, todo en contra
        31  LA VEDA DEL VECINO    | aca hay cosas que NO se comen
        32  SANTA RAFAGA          | los modales del viento
        33  PUEBLO CHATARRA       | chatarra si, vecinos no
        34  EL VENDAVAL TIMIDO    | una cosa despues de la otra
        35  FERIA DEL VIENTO      | frenesi entre goteras
        36  LOS ALAMBRES FLOJOS   | el alambre marca la cancha
        37  CUMBRE MAL PEINADA    | subi de a un escalon
        38  BAHIA SIN SOMBRILLA   | el rival madruga
        39  LA ESPIRAL MAREADA    | gira y respeta la lista
        40  CERRO TROFEO          | el cuarto trofeo
        41  VILLA VERTIGO         | rapido pero prolijo
        42  EL EMBUDO CELOSO      | todo entra si sabes el orden
        43  PASO DEL TRUENITO     | los rayos abren camino
        44  MEDANOS CON ARENA     | aguantar es ganar
        45  GRAN GIRO GRATIS      | frenesi con reglas
        46  LA CENTRIFUGA         | todo da vueltas menos vos
        47  PATIO DE NUBES        | los techos miran
        48  EL SACUDON FINAL      | volca, sopla, come
        49  TIERRA MUY VOLADA     | el suelo ya no alcanza
        50  TORRE DEL OJO         | el quinto trofeo
        51  RINCON MALHUMORADO    | furia con memoria
        52  EL HURACANCITO        | chiquito pero rabioso
        53  VALLE MUY VELOZ       | correr no es comer
        54  LA ULTIMA CALLE       | ultima chance de practicar
        55  PUERTA DEL CIELITO    | frenesi celestial
        56  MAREA SIN AGUA        | seco, cruel y con limites
        57  EL AGUANTE            | aguanta lo que venga
        58  VIENTO MADRE          | la madre de todas las brisas
        59  ANTES DEL FIN         | preparate para el final
        60  EL GRAN KUVRA         | TODO O NADA
        """;
}
