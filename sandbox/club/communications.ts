/*
 * Holds the offers, partner advantages and challenges the club shows, and works out how far a
 * member has got with a challenge. The lists are constants shared by all members; what differs
 * between members is looked up in the world when asked. A challenge takes one of three shapes, set
 * by its optional fields: unlimited, judged by its own done function, or counted from the club's
 * accomplishments. progressOf turns all three into dates and nulls, and the answers look at the
 * same fields to choose the form they send.
 */
import { texts, type Texts } from '../languages.ts';
import type { Member } from '../members/members.ts';
import type { World } from '../world.ts';

/** Something the club tells its members: an offer, a partner's advantage or a challenge. */
export interface Communication {
  /**
   * For a challenge this is also the key that accomplishments refer to by challengeId, so a new
   * number here has to be changed in the seeded club as well. An advantage's id ends up in the
   * link to its page.
   */
  readonly id: number;
  /** In days from the beginning of this world. */
  readonly starts: number;
  /**
   * Counted like starts. It may be negative for something already over, as with offer 705 at -3,
   * or a fraction, as with 702. Nothing here checks that it lies after starts.
   */
  readonly ends: number;
  /** Some are written in Spanish only. */
  readonly title: Pick<Texts, 'es'> & Partial<Texts>;
  /**
   * A language other than Spanish can be missing, and then looking it up gives undefined. In the
   * answer for offer 704 the text fields of those languages drop out when it is written as JSON,
   * so the reader has to fall back on Spanish itself.
   */
  readonly details: Pick<Texts, 'es'> & Partial<Texts>;
  /**
   * A name for pictureUrl, not a full address. Several entries may share one, as 701 and 705 do.
   */
  readonly picture: string;
}

/**
 * An offer by a partner. On top of the common fields it says how the member claims it;
 * advantageAnswer turns that into a number and adds the code and a link to the advantage's page.
 */
export interface Advantage extends Communication {
  /** Shown with the club card, typed in as a code, or booked through a link. */
  readonly use: 'card' | 'code' | 'link';
  /**
   * The type doesn't tie this to the 'code' way of use, so a new advantage of that kind needs it
   * filled in by hand. Where it is missing, the answer carries an empty externalId.
   */
  readonly code?: string;
}

/**
 * Which optional fields are set decides how progress is found and which form is sent. With
 * isUnlimited the dates go out as one offer without a limit, with done as a group of different
 * steps, and with neither as one offer to be repeated. isUnlimited and done shouldn't be combined:
 * progressOf looks at done first, challengeAnswer at isUnlimited.
 */
export interface Challenge extends Communication {
  /** Can be met as often as one likes: its only step counts each time. */
  readonly isUnlimited?: true;
  /** Where its voucher is, in place of the invitation for friends. */
  readonly page?: string;
  /**
   * Needs at least one entry, because the first names the offer in the unlimited and repeated
   * forms. In the repeated form the length is the target: three equal entries mean three times. In
   * a group each entry is shown under its own name.
   */
  readonly steps: readonly Texts[];
  /** Which steps a member has done; each accomplishment counts for one where this is missing. */
  readonly done?: (world: World, member: Member) => boolean[];
}

/**
 * The entries cover the states an offer can be in, counted at the world's beginning: 701 is
 * running, 702 ends soon, 703 starts a day later, 705 is already over and 704 exists in Spanish
 * only. They are sent in this order. Titles and details are both HTML paragraphs.
 */
export const clubOffers: readonly Communication[] = [
  {
    id: 701,
    starts: -4,
    ends: 26,
    picture: 'scenes/sunset',
    title: texts(
      '<p>Doble de puntos en Barcelona – Palma</p>',
      '<p>Doble de punts a Barcelona – Palma</p>',
      '<p>Double points on Barcelona – Palma</p>',
      '<p>Points doublés sur Barcelone – Palma</p>',
      '<p>Punti doppi sulla Barcellona – Palma</p>',
    ),
    details: texts(
      '<p>Reserva este mes una travesía nocturna y sumaremos el doble de puntos a tu cuenta al llegar a puerto.</p>',
      '<p>Reserva aquest mes una travessia nocturna i sumarem el doble de punts al teu compte en arribar a port.</p>',
      '<p>Book a night crossing this month and we will add twice the points to your account when you reach port.</p>',
      '<p>Réservez ce mois-ci une traversée de nuit et nous doublerons vos points à l’arrivée au port.</p>',
      '<p>Prenota questo mese una traversata notturna e all’arrivo in porto raddoppieremo i tuoi punti.</p>',
    ),
  },
  {
    id: 702,
    starts: -6,
    // In a day and a half.
    ends: 1.5,
    picture: 'scenes/car-deck',
    title: texts(
      '<p>Lleva el coche a Menorca desde 39\u00a0€</p>',
      '<p>Porta el cotxe a Menorca des de 39\u00a0€</p>',
      '<p>Take your car to Menorca from €39</p>',
      '<p>Emmenez votre voiture à Minorque dès 39\u00a0€</p>',
      '<p>Porta l’auto a Minorca da 39\u00a0€</p>',
    ),
    details: texts(
      '<p>Solo para socios del club, en salidas de domingo a jueves y hasta agotar plazas.</p>',
      '<p>Només per a socis del club, en sortides de diumenge a dijous i fins a exhaurir places.</p>',
      '<p>For club members only, on departures from Sunday to Thursday while spaces last.</p>',
      '<p>Réservé aux membres du club, pour les départs du dimanche au jeudi, dans la limite des places disponibles.</p>',
      '<p>Solo per i soci del club, nelle partenze dalla domenica al giovedì, fino a esaurimento posti.</p>',
    ),
  },
  {
    id: 703,
    starts: 1,
    ends: 45,
    picture: 'scenes/lounge',
    title: texts(
      '<p>Sala Orbelle al precio de tu butaca</p>',
      '<p>Sala Orbelle al preu de la teva butaca</p>',
      '<p>The Orbelle lounge for the price of your seat</p>',
      '<p>Le salon Orbelle au prix de votre fauteuil</p>',
      '<p>La sala Orbelle al prezzo della tua poltrona</p>',
    ),
    details: texts(
      '<p>Viaja entre semana en el salón más tranquilo del barco, con prensa y bebidas incluidas.</p>',
      '<p>Viatja entre setmana a la sala més tranquil·la del vaixell, amb premsa i begudes incloses.</p>',
      '<p>Travel midweek in the quietest lounge on the ship, newspapers and drinks included.</p>',
      '<p>Voyagez en semaine dans le salon le plus calme du navire, presse et boissons comprises.</p>',
      '<p>Viaggia in settimana nel salone più tranquillo della nave, con giornali e bevande inclusi.</p>',
    ),
  },
  {
    id: 704,
    starts: -9,
    ends: 20,
    picture: 'scenes/sea',
    title: { es: '<p>Excursión a Tabarca para dos socios</p>' },
    details: { es: '<p>Con salida desde Santa Pola los sábados por la mañana.</p>' },
  },
  {
    id: 705,
    starts: -40,
    ends: -3,
    picture: 'scenes/sunset',
    title: texts(
      '<p>Desayuno a bordo por 3\u00a0€</p>',
      '<p>Esmorzar a bord per 3\u00a0€</p>',
      '<p>Breakfast on board for €3</p>',
      '<p>Petit-déjeuner à bord pour 3\u00a0€</p>',
      '<p>Colazione a bordo a 3\u00a0€</p>',
    ),
    details: texts(
      '<p>En todas las travesías de la mañana.</p>',
      '<p>A totes les travessies del matí.</p>',
      '<p>On all morning crossings.</p>',
      '<p>Sur toutes les traversées du matin.</p>',
      '<p>Su tutte le traversate del mattino.</p>',
    ),
  },
];

/**
 * One advantage for each way of use, so each branch of the app has something to show. The last one
 * ended ten days before the world began and is still sent, with its end time. Titles are plain
 * text here, unlike those of the club's offers, while details are HTML.
 */
export const partnerAdvantages: readonly Advantage[] = [
  {
    id: 601,
    starts: -60,
    ends: 120,
    picture: 'things/car',
    use: 'code',
    code: 'CORVENNA15',
    title: texts(
      '15 % en tu coche de alquiler con Rodamar',
      '15 % en el teu cotxe de lloguer amb Rodamar',
      '15% off your hire car with Rodamar',
      '15 % sur votre voiture de location avec Rodamar',
      '15% sulla tua auto a noleggio con Rodamar',
    ),
    details: texts(
      '<p>Recoge el coche al pie del barco en Palma, Ibiza y Maó.</p>',
      '<p>Recull el cotxe al peu del vaixell a Palma, Eivissa i Maó.</p>',
      '<p>Pick up your car next to the ship in Palma, Ibiza and Mahón.</p>',
      '<p>Récupérez la voiture au pied du navire à Palma, Ibiza et Mahon.</p>',
      '<p>Ritira l’auto ai piedi della nave a Palma, Ibiza e Mahón.</p>',
    ),
  },
  {
    id: 602,
    starts: -30,
    ends: 33,
    picture: 'things/hotel',
    use: 'link',
    title: texts(
      'Una noche más en los hoteles Calablanca',
      'Una nit més als hotels Calablanca',
      'One night more at Calablanca hotels',
      'Une nuit de plus dans les hôtels Calablanca',
      'Una notte in più negli hotel Calablanca',
    ),
    details: texts(
      '<p>Reserva tres noches frente al mar y la cuarta corre de su cuenta.</p>',
      '<p>Reserva tres nits davant del mar i la quarta va a càrrec seu.</p>',
      '<p>Book three nights by the sea and the fourth is on them.</p>',
      '<p>Réservez trois nuits face à la mer, la quatrième vous est offerte.</p>',
      '<p>Prenota tre notti sul mare e la quarta la offrono loro.</p>',
    ),
  },
  {
    id: 603,
    starts: -200,
    ends: -10,
    picture: 'things/surf',
    use: 'card',
    title: texts(
      '10 % en las tiendas de mar Salabret',
      '10 % a les botigues de mar Salabret',
      '10% off at Salabret seaside shops',
      '10 % dans les boutiques Salabret',
      '10% nei negozi Salabret',
    ),
    details: texts(
      '<p>Enseña tu tarjeta del club al pagar.</p>',
      '<p>Ensenya la teva targeta del club en pagar.</p>',
      '<p>Show your club card when you pay.</p>',
      '<p>Présentez votre carte du club au moment de payer.</p>',
      '<p>Mostra la tua carta del club alla cassa.</p>',
    ),
  },
];

/**
 * All three shapes occur: 805 is unlimited, 434 has its own done function, and 321, 801 and 802
 * count accomplishments. Array(3).fill puts the same texts object in all three places, so changing
 * one step in place would change the others. Number 802 is also named in the customer-list route,
 * which holds that challenge back until its step is done.
 */
export const challenges: readonly Challenge[] = [
  {
    id: 321,
    starts: -40,
    ends: 80,
    picture: 'things/friends',
    title: texts(
      '<p>Invita a <strong>3 amigos</strong> al club y gana 300 puntos</p>',
      '<p>Convida <strong>3 amics</strong> al club i guanya 300 punts</p>',
      '<p>Invite <strong>3 friends</strong> to the club and earn 300 points</p>',
      '<p>Invitez <strong>3 amis</strong> au club et gagnez 300 points</p>',
      '<p>Invita <strong>3 amici</strong> nel club e guadagna 300 punti</p>',
    ),
    details: texts(
      '<p>Comparte tu enlace: cada amigo que se una con él cuenta para el reto.</p>',
      '<p>Comparteix el teu enllaç: cada amic que s’hi uneixi compta per al repte.</p>',
      '<p>Share your link: every friend who joins with it counts towards the challenge.</p>',
      '<p>Partagez votre lien\u00a0: chaque ami qui s’inscrit grâce à lui compte pour le défi.</p>',
      '<p>Condividi il tuo link: ogni amico che si iscrive conta per la sfida.</p>',
    ),
    steps: Array(3).fill(
      texts('Amigo invitado', 'Amic convidat', 'Friend invited', 'Ami invité', 'Amico invitato'),
    ),
  },
  {
    id: 434,
    starts: -90,
    ends: 60,
    picture: 'things/profile',
    title: texts(
      '<p>Completa tus datos y consigue un <strong>café a bordo</strong></p>',
      '<p>Completa les teves dades i aconsegueix un <strong>cafè a bord</strong></p>',
      '<p>Complete your details and get a <strong>coffee on board</strong></p>',
      '<p>Complétez votre profil et recevez un <strong>café à bord</strong></p>',
      '<p>Completa i tuoi dati e ricevi un <strong>caffè a bordo</strong></p>',
    ),
    details: texts(
      '<p>Así tus próximas reservas serán cosa de un minuto.</p>',
      '<p>Així les teves pròximes reserves seran cosa d’un minut.</p>',
      '<p>Your next bookings will then take just a minute.</p>',
      '<p>Vos prochaines réservations ne prendront alors qu’une minute.</p>',
      '<p>Così le tue prossime prenotazioni richiederanno solo un minuto.</p>',
    ),
    steps: [
      texts(
        'Sube tu foto',
        'Puja la teva foto',
        'Upload your photo',
        'Ajoutez votre photo',
        'Carica la tua foto',
      ),
      texts(
        'Añade tu dirección',
        'Afegeix la teva adreça',
        'Add your address',
        'Ajoutez votre adresse',
        'Aggiungi il tuo indirizzo',
      ),
      texts(
        'Elige tu ruta favorita',
        'Tria la teva ruta preferida',
        'Choose your favourite route',
        'Choisissez votre ligne préférée',
        'Scegli la tua rotta preferita',
      ),
      texts(
        'Guarda a quien viaja contigo',
        'Desa qui viatja amb tu',
        'Save who travels with you',
        'Enregistrez vos compagnons de voyage',
        'Salva chi viaggia con te',
      ),
    ],
    // The booleans must stand in the order of the steps above, since they are matched by position:
    // photo, address, favourite route, companions. They are worked out from the present state on
    // each call, so deleting the saved journey makes the third step open again. A new step needs
    // its boolean at the same place; without one the group could never be finished.
    done: (world, { record }) => [
      record.profileImg !== '',
      record.address.length > 0,
      ...['FavoriteJourney', 'TravelCompanions'].map((kept) =>
        world.club.savedItems.some(
          ({ memberId, form }) => memberId === record.memberId && form === kept,
        ),
      ),
    ],
  },
  {
    id: 801,
    starts: -150,
    ends: 100,
    picture: 'things/ferry',
    title: texts(
      '<p>Haz <strong>3 viajes</strong> esta temporada y estrena camarote</p>',
      '<p>Fes <strong>3 viatges</strong> aquesta temporada i estrena camarot</p>',
      '<p>Make <strong>3 trips</strong> this season and enjoy a cabin on us</p>',
      '<p>Faites <strong>3 voyages</strong> cette saison et profitez d’une cabine offerte</p>',
      '<p>Fai <strong>3 viaggi</strong> questa stagione e goditi una cabina in omaggio</p>',
    ),
    details: texts(
      '<p>Cuentan las reservas hechas con tu documento en cualquiera de nuestras rutas.</p>',
      '<p>Compten les reserves fetes amb el teu document en qualsevol de les nostres rutes.</p>',
      '<p>Bookings made with your identity document count on all our routes.</p>',
      '<p>Les réservations effectuées avec votre pièce d’identité comptent sur toutes nos lignes.</p>',
      '<p>Contano le prenotazioni fatte con il tuo documento su tutte le nostre rotte.</p>',
    ),
    steps: Array(3).fill(
      texts('Viaje realizado', 'Viatge fet', 'Trip made', 'Voyage effectué', 'Viaggio effettuato'),
    ),
  },
  {
    id: 805,
    isUnlimited: true,
    starts: -300,
    ends: 20,
    picture: 'things/friends',
    title: texts(
      '<p>Cuéntanos qué tal el viaje: <strong>20 puntos</strong> cada vez</p>',
      '<p>Explica’ns com ha anat el viatge: <strong>20 punts</strong> cada vegada</p>',
      '<p>Tell us about your trip: <strong>20 points</strong> each time</p>',
      '<p>Racontez-nous votre voyage\u00a0: <strong>20 points</strong> à chaque fois</p>',
      '<p>Raccontaci il tuo viaggio: <strong>20 punti</strong> ogni volta</p>',
    ),
    details: texts(
      '<p>Responde a la encuesta que te llega por correo después de cada travesía.</p>',
      '<p>Respon l’enquesta que t’arriba per correu després de cada travessia.</p>',
      '<p>Answer the survey that we email you after each crossing.</p>',
      '<p>Répondez au questionnaire envoyé par e-mail après chaque traversée.</p>',
      '<p>Rispondi al questionario che ti inviamo per e-mail dopo ogni traversata.</p>',
    ),
    steps: [
      texts(
        'Encuesta respondida',
        'Enquesta resposta',
        'Survey answered',
        'Questionnaire rempli',
        'Questionario compilato',
      ),
    ],
  },
  {
    id: 802,
    page: 'club-corvenna/cupones',
    starts: -150,
    ends: 100,
    picture: 'things/ticket',
    title: texts(
      '<p>Tu <strong>primer viaje</strong> de la temporada</p>',
      '<p>El teu <strong>primer viatge</strong> de la temporada</p>',
      '<p>Your <strong>first trip</strong> of the season</p>',
      '<p>Votre <strong>premier voyage</strong> de la saison</p>',
      '<p>Il tuo <strong>primo viaggio</strong> della stagione</p>',
    ),
    details: texts(
      'Gracias por volver a bordo. Tu cupón te espera.',
      'Gràcies per tornar a bord. El teu cupó t’espera.',
      'Thank you for coming back on board. Your voucher is waiting.',
      'Merci d’être remonté à bord. Votre bon vous attend.',
      'Grazie per essere tornato a bordo. Il tuo buono ti aspetta.',
    ),
    steps: [
      texts('Viaje realizado', 'Viatge fet', 'Trip made', 'Voyage effectué', 'Viaggio effettuato'),
    ],
  },
];

/** When the member did each step of a challenge; null for a step still to do. */
export function progressOf(world: World, member: Member, challenge: Challenge): (Date | null)[] {
  // A challenge with its own check never looks at the accomplishments, so entries recorded under
  // its id would have no effect.
  if (challenge.done) {
    // The check says only whether a step is done, not when. The day the member's record was
    // created stands in, so all finished steps of such a challenge carry the same date.
    const joined = new Date(member.record.creation_time);
    return challenge.done(world, member).map((done) => (done ? joined : null));
  }
  // The filter keeps the order of the club's list, and that order decides which date belongs to
  // which step. Nothing sorts by date here, so new accomplishments belong at the end.
  const dates = world.club.accomplishments
    .filter(
      ({ memberId, challengeId }) =>
        memberId === member.record.memberId && challengeId === challenge.id,
    )
    .map(({ at }) => at);
  // An unlimited challenge returns each date and no nulls, so the result can be longer than its
  // steps: three surveys give three dates for one step. Otherwise the result is exactly as long as
  // the steps. One invited friend of three gives a date and two nulls, and a fourth friend would
  // be left out, which keeps the count from passing the target.
  return challenge.isUnlimited ? dates : challenge.steps.map((_, step) => dates[step] ?? null);
}
