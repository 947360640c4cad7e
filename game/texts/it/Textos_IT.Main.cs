/*
 * Supplies the Italian wording for what is announced during a match: goals, the rival storm, hits,
 * bites, growth, loot, missions, power cards, jokes, ranks and defeat excuses. Most lines stand
 * alone as a short shout, while a few take a name, a count or a whole rule through placeholders.
 * Numbered families such as main.frase.vecino form sets of alternatives whose suffixes run without
 * gaps, so a line added or removed changes the size of the set and has to agree with the code that
 * picks from it. Effects quoted in the texts, such as seconds, force or points, are only words and
 * do not set the game's values.
 */
namespace Kuvra;

public static partial class Textos_IT
{
    /// <summary>
    /// Here the plain key names the keyboard and .tactil the touch button, as in main.tut.soplar,
    /// the reverse of the .pc pairs in HUD. The frase and derrota sets count from 0, while
    /// main.descnivel counts from 1, matching the tornado's levels. In main.mision.cumplida the
    /// points come first and the streak second: 200 and 3 give "MISSIONE COMPIUTA! +200 pt (SERIE
    /// x3)". A raw literal does not process escapes, so the \n in each card description remains a
    /// backslash and an n until the reader converts it. Card durations such as 5s or 12s are fixed
    /// text and must match the powers they describe.
    /// </summary>
    const string MAIN = """
        # Start, goal and end of a match. {0} is the goal or the next stage
        main.intro.objetivo             {0} — VAI KUVRA!
        main.intro.etapa1               TAPPA 1: {0} — VAI KUVRA!
        main.etapa.cumplida             TAPPA SUPERATA! ADESSO: {0}
        main.aviso.crecer               MA PRIMA CRESCI!
        main.objetivo.mitad             METÀ OBIETTIVO! CONTINUA COSÌ
        main.objetivo.casi              QUASI! ANCORA UN BOCCONE
        main.victoria                   VITTORIA! NEMMENO UNA BRICIOLA

        # The rival storm
        main.rival.llego                ECCO IL PAMPERO! E HA SALTATO LA COLAZIONE
        main.rival.primero              IL PAMPERO È ARRIVATO PRIMO!
        main.rival.sellevo              IL PAMPERO SI È PRESO: {0}
        main.choque                     SCONTRO FRA TEMPESTE!

        # Hints, shown once in a lifetime: a loud lead, a colon, quiet advice
        main.hint.botin                 C'È UN BOTTINO D'ORO: raggiungi l'obiettivo e si apre
        main.hint.pampero_botin         ANCHE IL PAMPERO VUOLE IL BOTTINO: arriva prima di lui
        main.hint.hambre                LA BARRA IN ALTO È LA TUA FORZA: se arriva a zero svanisci. MANGIA!
        main.hint.cazatormentas         I PICK-UP SPARANO SONDE: rimandale indietro col TERREMOTO [SPAZIO]
        main.hint.cazatormentas.tactil  I PICK-UP SPARANO SONDE: rimandale indietro col tasto TERREMOTO
        main.hint.baterias              LA TORRETTA TI PRENDE DI MIRA: se vedi un cerchio a terra, via di lì
        main.hint.jefesgira             AL LIVELLO 4 TI VENGONO A CERCARE: prima mangia bene

        # Threats and hits
        main.aviso.cazatormentas        CACCIATORI DI TEMPESTE! CERCANO TE
        main.bateria.aviso              TORRETTA ANTITORNADO IN ZONA!
        main.golpe.sonda.calambre       AHI, UNA SONDA! CHE SCOSSA
        main.golpe.rayojefe             COLPITO DA UN FULMINE!
        main.golpe.casazo               TI HANNO TIRATO UNA CASA!
        main.golpe.papelitos            SOLO CORIANDOLI! IL PONCHO HA RETTO

        # The forbidden type. {0} is the town's rule
        main.prohibido.cuidado          ATTENTO! {0} ({1}/{2})
        main.prohibido.ultima           ULTIMA OCCASIONE! {0}
        main.prohibido.derrota          NOOO! {0}

        # What a bite does
        main.comida.vaca                MUUU! +10 FORZA
        main.comida.basura              BLEAH, SPAZZATURA! CIAO COMBO
        main.comida.kiosco              CARAMELLE! 5 SECONDI A MILLE
        main.comida.empapado            FRADICIO! VENTO BAGNATO TIRA POCO
        main.comida.disfrazado          CAMUFFATO DA BUCATO! NESSUNO TI VEDE
        main.comida.chispazo            SCINTILLE!
        main.comida.calambre            CHE SCOSSA!
        main.popup.golazo               EUROGOL! +200
        main.popup.colosal              COLOSSALE!
        main.popup.monedas5             +5 MONETE
        main.popup.perdistebotin        CIAO BOTTINO

        # Growth and bonus time
        main.nivel.sube                 TORNADO LIVELLO {0}!
        main.nivel.maximo               LIVELLO MASSIMO! ADESSO CI STA TUTTO
        main.tiempoextra.1              +1s
        main.tiempoextra.3              +3s
        main.tiempoextra.5              +5s
        main.tiempoextra.20             +20s
        main.tiempoextra.fmt            +{0}s

        # Devastation tour
        main.oleada.sube                ONDATA {0}! PIÙ PICK-UP E PIÙ PUNTI
        main.gira.vienen                SI FA BUIO! QUALCUNO TI VIENE A CERCARE
        main.gira.arrasado              PAESE SPIANATO! AVANTI  (+25 FORZA, +{0} PT)
        main.gira.volteaste             LI HAI STESI TUTTI! AVANTI  (+25 FORZA, +{0} PT)
        main.gira.pueblo                PAESE {0} — SI DEVASTA!
        main.ancestral.campania         SI È PRESO L'OBELISCO!!! MODALITÀ KUVRA ANCESTRALE
        main.ancestral.devastacion      TI SEI PRESO L'OBELISCO!!! 20s DI MODALITÀ ANCESTRALE
        main.ancestral.apagado          GLI ANTENATI DORMONO. SEI DI NUOVO VENTO

        # The golden loot. {0} is its name, {1} the coins
        main.botin.disputa              PRENDI IL BOTTINO D'ORO!
        main.botin.pampero.furia        IL PAMPERO È UNA FURIA!
        main.botin.tuyo                 È TUO! {0} +{1}
        main.botin.recuperado           RIPRESO! {0} +{1}
        main.botin.rival                IL BOTTINO SE L'È PRESO IL PAMPERO

        # Bonus missions, in the order of the first towns. {0} is the count
        main.tut.macetas                Avvicinati a {0} vasi e aspirali
        main.tut.vecinos                Porta a spasso {0} vicini
        main.tut.combo                  Non smettere di mangiare: combo x{0}
        main.tut.soplar                 Premi SPAZIO: prova il TERREMOTO
        main.tut.soplar.tactil          Tocca il TASTO ROTONDO: prova il TERREMOTO
        main.tut.tendedero              Aspira {0} stendino: travestimento lampo
        main.tut.rafaga                 {0} cose in 6 secondi: che fame!
        main.mision.macetas             Aspira {0} vasi
        main.mision.vecinos             Aspira {0} vicini
        main.mision.faroles             Aspira {0} lampioni
        main.mision.tachos              Aspira {0} bidoni (sì, bleah)
        main.mision.rafaga              Ingoia {0} cose in 6 secondi
        main.mision.combo               Fai una combo x{0}
        main.mision.arboles             Aspira {0} alberi
        main.mision.vacas               Aspira {0} mucche
        main.mision.volcar              Ribalta {0} auto col TERREMOTO
        main.mision.autos               Aspira {0} auto
        main.mision.grandes             Mangia {0} cose GRANDI
        main.mision.cumplida            MISSIONE COMPIUTA! +{0} pt (SERIE x{1})
        main.mision.nueva               MISSIONE NUOVA: L'ALTRA SI ANNOIAVA

        # Power cards. The description has two lines
        main.poder.turbo.titulo         TURBO PATAGONICO
        main.poder.turbo.desc           5s a tutta\nvelocità
        main.poder.iman.titulo          CALAMITA PAMPA
        main.poder.iman.desc            6s di risucchio\nGIGANTE
        main.poder.rayos.titulo         FULMINI E SAETTE
        main.poder.rayos.desc           5 fulmini, lì\ndove fa male
        main.poder.escudo.titulo        PONCHO BLINDATO
        main.poder.escudo.desc          7s IMMUNE\nai pick-up
        main.poder.gigante.titulo       KUVRA COLOSSALE
        main.poder.gigante.desc         5s GIGANTE:\ningoi di TUTTO
        main.poder.ayuda.titulo         IL BIS
        main.poder.ayuda.desc           12s: ogni boccone\nvale DOPPIO
        main.poder.yausado              [{0}] GIÀ USATA IN QUESTO ROUND
        main.poder.ayuda.activa         IL BIS! OGNI BOCCONE VALE DOPPIO
        main.premio.ninguna             TE NE VAI SENZA CARTE. CHE CORAGGIO!
        main.premio.llevas              PORTI CON TE: {0}
        main.premio.mas                 "   +   {0}"
        main.sobre.salio                ECCO {0}! (usala per comprarne un'altra)
        main.sobre.sinplata             POCHE MONETE. VAI A SOFFIARE SU UN PAESE!

        # Remarks about a bite. No more than one line each
        main.frase.vecino.0             SI È PRESO UN VICINO!
        main.frase.vecino.1             E DOVEVA ANCORA L'AFFITTO!
        main.frase.vecino.2             ERA USCITO A PRENDERE IL PANE!
        main.frase.vecino.3             VICINO VOLANTE! SALUTATE
        main.frase.vecino.4             UN ALTRO IN RITARDO AL LAVORO!
        main.frase.vaca.0               MUCCA IN ORBITA!
        main.frase.vaca.1               UN FRAPPÈ, SUBITO!
        main.frase.auto.0               TANTO ERA IN DOPPIA FILA!
        main.frase.auto.1               ED ERA APPENA LAVATA!
        main.frase.casa.0               SI È PRESO UNA CASA INTERA!
        main.frase.casa.1               CON LA PASTA GIÀ IN TAVOLA!
        main.frase.edificio.0           UN PALAZZO! ORA È TUTTO ATTICO
        main.frase.edificio.1           L'ASCENSORE SCENDE! NO, SALE
        main.frase.kiosco.0             MANGIATO IL CHIOSCO! SENZA PAGARE
        main.frase.kiosco.1             CARAMELLE PER TUTTI!
        main.frase.iglesia.0            SI È PRESO LA CHIESA! AMEN
        main.frase.colectivo.0          HA PRESO L'AUTOBUS! TUTTO
        main.frase.colectivo.1          PROSSIMA FERMATA: LE NUVOLE!
        main.frase.pelota.0             SOTTO IL SETTE!
        main.frase.perrito.0            SCUSA, CUCCIOLO!
        main.frase.perrito.1            VOLA E SCODINZOLA!
        main.frase.silo.0               SI È INGOIATO IL SILO! PIOVE POPCORN
        main.frase.galpon.0             CIAO CAPANNONE! GALLINE COMPRESE
        main.frase.tendedero.0          ADDIO BUCATO!
        main.frase.tendedero.1          QUELLE MUTANDE SONO DI QUALCUNO!
        main.frase.paloma.0             UN PICCIONE IN MENO! (su mille)
        main.frase.avion.0              SI È INGOIATO UN AEREO!
        main.frase.avion.1              ALLACCIATE LE CINTURE!

        # Ranks of the results, from a breeze to a legend, and the excuses after a defeat
        main.rango.brisa                BREZZOLINA
        main.rango.viento               VENTO VOLENTEROSO
        main.rango.vendaval             BUFERA SPETTINATUTTI
        main.rango.tornado              TORNADO FATTO E FINITO
        main.rango.legendario           KUVRA LEGGENDARIO
        main.rango.ancestral            KUVRA ANCESTRALE
        main.derrota.0                  SONO SENZA FIATO
        main.derrota.1                  SONO SGONFIO
        main.derrota.2                  ORMAI SONO UNO SPIFFERO
        main.derrota.3                  È COLPA DELLA MUCCA
        main.derrota.4                  ANCHE IL VENTO FA IL PISOLINO

        # What each level can swallow
        main.descnivel.1                COSETTE SPARSE
        main.descnivel.2                MUCCHE E ALBERI
        main.descnivel.3                AUTO E CHIOSCHI
        main.descnivel.4                CASE INTERE
        main.descnivel.5                PALAZZI!!
        """;
}
