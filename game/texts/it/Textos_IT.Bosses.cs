/*
 * Supplies the Italian wording for boss encounters as one constant string, which does no work
 * until other code reads it. Each entry is a dotted key, padding, then the text shown to the
 * player, and the run of keys follows a fight from entrance through phases and warnings to
 * victory. The class is partial, so BOSSES shares one scope with CAMPANIA, HUD and MAIN, and its
 * name must stay unique among them. A key's prefix is not proof of where it lives:
 * main.asalto.lluvia sits here, beside the assault it belongs to, so search all the sections
 * before adding or renaming a key.
 */
namespace Kuvra;

public static partial class Textos_IT
{
    /// <summary>
    /// The names carry their own article, so a sentence must not put another before {0}: L'OBELISCO
    /// È BLOCCATO! BATTI {0} with IL PAMPERO ends in BATTI IL PAMPERO. Italian needs no preposition
    /// there, which is why each nombre and aquien pair reads the same; both keys still have to
    /// exist. Several counts are written into the text and must move with the game's numbers: five
    /// marked prey, four court members, the +8 FORZA of rubble. The suffix of bosses.asalto.caida
    /// is the number still standing, not the number fallen, so .5 announces the first fall and .2 a
    /// later one.
    /// </summary>
    const string BOSSES = """
        # Each storm twice: as the one who acts, and as the one you beat
        bosses.nombre.pamperonegro     IL PAMPERO NERO
        bosses.aquien.pamperonegro     IL PAMPERO NERO
        bosses.nombre.pampero          IL PAMPERO
        bosses.aquien.pampero          IL PAMPERO
        bosses.nombre.sudestada        LA SUDESTADA
        bosses.aquien.sudestada        LA SUDESTADA
        bosses.nombre.vientonorte      IL VENTO DEL NORD
        bosses.aquien.vientonorte      IL VENTO DEL NORD
        bosses.nombre.santarosa        LA TEMPESTA DI SANTA ROSA
        bosses.aquien.santarosa        LA TEMPESTA DI SANTA ROSA
        bosses.nombre.granizo          LA GRANDINE
        bosses.aquien.granizo          LA GRANDINE
        bosses.nombre.niebla           LA NEBBIA
        bosses.aquien.niebla           LA NEBBIA

        # Coming and going. {0} is the one who acts in the entrance, the one you beat elsewhere
        bosses.entrada.guardian        {0}!! GUARDIA DELL'OBELISCO
        bosses.entrada.pamperonegro    IL PAMPERO NERO!!! IL RIVALE È TORNATO... TRASFORMATO
        bosses.entrada.transformacion  L'ULTIMO SI TRASFORMA: IL PAMPERO NERO!!
        bosses.victoria.obelisco       HAI BATTUTO {0}! L'OBELISCO È TUO!
        bosses.victoria.gira           PAESE RIPULITO! AVANTI IL PROSSIMO
        bosses.premio.monedas          +{0} MONETE
        bosses.hint.obelisco           L'OBELISCO È BLOCCATO! BATTI {0}
        bosses.hint.obeliscoseis       L'OBELISCO È BLOCCATO! BATTI TUTTI E SEI I PAMPERI

        # Phases of a fight
        bosses.fase.carrera            MANGIA LE SUE PREDE SEGNATE PER INDEBOLIRLO!
        bosses.fase.invocacion         SI RITIRA AL CENTRO E CHIAMA LA SUA CORTE!
        bosses.fase.duelomini          STENDILO! MANGIA QUALCOSA E TIRAGLIELO
        bosses.fase.duelofinal         IL DUELLO FINALE! STENDILO A CASATE!
        bosses.fase.alvacio            L'HAI BUTTATO NEL VUOTO!!

        # The race for marked prey, and the court
        bosses.marcada.1               GLI HAI SOFFIATO UNA PREDA! (1/5)
        bosses.marcada.2               E UN'ALTRA! (2/5)
        bosses.marcada.3               SI STA INDEBOLENDO! (3/5)
        bosses.marcada.4               ANCORA UNA E CAMBIA! (4/5)
        bosses.marcada.5               È RIMASTO SENZA PREDE!
        bosses.aviso.terobo            TI HA SOFFIATO UNA PREDA SEGNATA!
        bosses.robo.sellevo            {0} SI PRENDE: {1}
        bosses.aviso.cazatormentas     HA CHIAMATO I SUOI CACCIATORI!
        bosses.invocado.1              LA SUA CORTE CADE! (1/4)
        bosses.invocado.2              LA SUA CORTE CADE! (2/4)
        bosses.invocado.3              QUASI SENZA GUARDIE! (3/4)
        bosses.invocado.4              È RIMASTO SOLO!

        # Houses that hit, and the hints of a fight
        bosses.casazo.f3.1             CASATA! STA ARRETRANDO!
        bosses.casazo.f3.2             UN'ALTRA CASATA! SE LA FILA!
        bosses.casazo.f3.3             LA CASATA FINALE!!
        bosses.aviso.cargado           CARICO! USA IL TERREMOTO PER LANCIARLO
        bosses.aviso.lepegaste         COLPITO! PIÙ È GROSSO QUELLO CHE TIRI, PIÙ FA MALE
        bosses.aviso.terremoto         IL TERREMOTO GLI FA MALE E LO FRENA!
        bosses.aviso.embestida         INCORNATA! CON RAFFICA VALE IL TRIPLO
        bosses.aviso.choque            LO SCONTRO LO SPINGE! (con RAFFICA vale il triplo)
        bosses.aviso.escupio           HA SPUTATO MACERIE! BUONE COME MUNIZIONI
        bosses.aviso.rayosjefe         FULMINI DAL CIELO! via dai cerchi rossi

        # The final assault
        bosses.asalto.entrada          DUE PAMPERI!! COMINCIA L'ASSALTO FINALE
        bosses.asalto.fase2            IL PAMPERO NERO IN PERSONA! A CASATE!
        bosses.asalto.fase3            UN KUVRA COLOSSALE!! VINCE L'ULTIMO IN PIEDI
        bosses.asalto.caida.2          E GIÙ UN ALTRO! NE RESTANO 2
        bosses.asalto.caida.3          E GIÙ UN ALTRO! NE RESTANO 3
        bosses.asalto.caida.4          GIÙ UN ALTRO! NE RESTANO 4
        bosses.asalto.caida.5          GIÙ IL PRIMO! NE RESTANO 5
        bosses.asalto.ultimo           NE RESTA UNO! STENDILO!
        main.asalto.lluvia             PIOVONO CASE! munizioni fresche

        # Bands, by their size
        bosses.banda.0                 I PAMPERI
        bosses.banda.1                 IL PAMPERO
        bosses.banda.2                 I DUE PAMPERI
        bosses.banda.3                 I TRE PAMPERI
        bosses.banda.4                 I QUATTRO PAMPERI
        bosses.banda.5                 I CINQUE PAMPERI
        bosses.banda.6                 I SEI PAMPERI
        bosses.banda.colosal           KUVRA COLOSSALE
        bosses.gira.entrada.1          UN PAMPERO TI SBARRA LA STRADA!!
        bosses.gira.entrada.2          DUE PAMPERI!! STENDILI A CASATE
        bosses.gira.entrada.3          TRE PAMPERI!! STENDILI A CASATE
        bosses.gira.entrada.4          QUATTRO PAMPERI!! STENDILI A CASATE
        bosses.gira.entrada.5          CINQUE PAMPERI!! STENDILI A CASATE
        bosses.gira.entrada.6          SEI PAMPERI!! STENDILI A CASATE

        # The one that stalks you and throws houses from afar
        bosses.acosador.entrada        UN PAMPERO CE L'HA CON TE! NON PUOI TOCCARLO: SCHIVA
        bosses.acosador.sefue          SE N'È ANDATO. PER ORA.
        bosses.acosador.doble          NE TIRA DUE ALLA VOLTA! NON FERMARTI
        bosses.acosador.escombro       MACERIE! +8 FORZA
        bosses.acosador.esquivaste     SCHIVATO! MANGIA LE MACERIE: +FORZA
        """;
}
