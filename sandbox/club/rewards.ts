import { configuration } from '../configuration.ts';
import { texts, type Texts } from '../languages.ts';

/** Something that points buy. */
export interface Reward {
  readonly code: string;
  readonly id: number;
  readonly partner: boolean;
  readonly recommended: boolean;
  readonly points: number;
  /** The price before it was lowered. */
  readonly earlierPoints?: number;
  /** Shown on board as a QR code, or typed in somewhere as a code. */
  readonly use: 'QR' | 'CODE';
  /** Euros off a trip that is booked with its code. */
  readonly worth?: number;
  readonly picture: string;
  readonly name: Texts;
  readonly description: Texts;
  readonly conditions: Texts;
}

export function shopTree(reward: Reward): number {
  const { treeIdPartner, treeIdCorvenna } = configuration.shop;
  return reward.partner ? treeIdPartner : treeIdCorvenna;
}

const shownOnBoard = texts(
  '<p>Enseña el código QR en la barra del barco. Válido para una consumición y no canjeable por dinero.</p>',
  '<p>Ensenya el codi QR a la barra del vaixell. Vàlid per a una consumició i no bescanviable per diners.</p>',
  '<p>Show the QR code at the bar on board. Valid for one order; it cannot be exchanged for cash.</p>',
  '<p>Présentez le QR code au bar du navire. Valable pour une consommation, non échangeable contre de l’argent.</p>',
  '<p>Mostra il codice QR al bar della nave. Valido per una consumazione, non convertibile in denaro.</p>',
);

const typedInBooking = texts(
  '<p>Introduce el código al reservar en la app o en la web. Un código por reserva, no acumulable a otras promociones.</p>',
  '<p>Introdueix el codi en reservar a l’app o al web. Un codi per reserva, no acumulable a altres promocions.</p>',
  '<p>Enter the code when you book in the app or on the website. One code per booking; it cannot be combined with other promotions.</p>',
  '<p>Saisissez le code lors de la réservation dans l’app ou sur le site. Un code par réservation, non cumulable avec d’autres promotions.</p>',
  '<p>Inserisci il codice quando prenoti nell’app o sul sito. Un codice per prenotazione, non cumulabile con altre promozioni.</p>',
);

const givenByPartner = texts(
  '<p>Recibirás el código por correo. Úsalo en los 60 días siguientes al canje, según disponibilidad del colaborador.</p>',
  '<p>Rebràs el codi per correu. Fes-lo servir en els 60 dies següents al bescanvi, segons disponibilitat del col·laborador.</p>',
  '<p>You will receive the code by email. Use it within 60 days of redeeming, subject to our partner’s availability.</p>',
  '<p>Vous recevrez le code par e-mail. Utilisez-le dans les 60 jours suivant l’échange, selon les disponibilités du partenaire.</p>',
  '<p>Riceverai il codice via e-mail. Usalo entro 60 giorni dal riscatto, secondo la disponibilità del partner.</p>',
);

export const rewards: readonly Reward[] = [
  {
    code: 'CVN000001',
    id: 811,
    partner: false,
    recommended: true,
    points: 120,
    use: 'QR',
    picture: 'things/coffee',
    name: texts(
      'Café y pasta a bordo',
      'Cafè i pasta a bord',
      'Coffee and a pastry on board',
      'Café et viennoiserie à bord',
      'Caffè e brioche a bordo',
    ),
    description: texts(
      '<p>Empieza la travesía con un café recién hecho y la pasta que más te apetezca.</p>',
      '<p>Comença la travessia amb un cafè acabat de fer i la pasta que més et vingui de gust.</p>',
      '<p>Start the crossing with a freshly made coffee and the pastry you fancy most.</p>',
      '<p>Commencez la traversée avec un café fraîchement préparé et la viennoiserie de votre choix.</p>',
      '<p>Inizia la traversata con un caffè appena fatto e la brioche che preferisci.</p>',
    ),
    conditions: shownOnBoard,
  },
  {
    code: 'CVN000002',
    id: 812,
    partner: false,
    recommended: true,
    points: 400,
    earlierPoints: 500,
    use: 'CODE',
    worth: 10,
    picture: 'things/ticket',
    name: texts(
      '10\u00a0€ para tu próximo viaje',
      '10\u00a0€ per al teu pròxim viatge',
      '€10 off your next trip',
      '10\u00a0€ pour votre prochain voyage',
      '10\u00a0€ per il tuo prossimo viaggio',
    ),
    description: texts(
      '<p>Descuéntalos en cualquier ruta, con o sin vehículo.</p>',
      '<p>Descompta’ls en qualsevol ruta, amb vehicle o sense.</p>',
      '<p>Take them off any route, with or without a vehicle.</p>',
      '<p>À déduire sur toutes les lignes, avec ou sans véhicule.</p>',
      '<p>Scontali su qualsiasi rotta, con o senza veicolo.</p>',
    ),
    conditions: typedInBooking,
  },
  {
    code: 'CVN000101',
    id: 813,
    partner: false,
    recommended: false,
    points: 650,
    use: 'CODE',
    picture: 'scenes/lounge',
    name: texts(
      'Cambia tu butaca por la sala Orbelle',
      'Canvia la teva butaca per la sala Orbelle',
      'Swap your seat for the Orbelle lounge',
      'Échangez votre fauteuil contre le salon Orbelle',
      'Passa dalla tua poltrona alla sala Orbelle',
    ),
    description: texts(
      '<p>Más espacio, prensa, bebidas y las mejores vistas de proa.</p>',
      '<p>Més espai, premsa, begudes i les millors vistes de proa.</p>',
      '<p>More room, newspapers, drinks and the best views from the bow.</p>',
      '<p>Plus d’espace, la presse, des boissons et la plus belle vue à la proue.</p>',
      '<p>Più spazio, giornali, bevande e la vista migliore da prua.</p>',
    ),
    conditions: typedInBooking,
  },
  {
    code: 'CVN000102',
    id: 814,
    partner: false,
    recommended: false,
    points: 350,
    use: 'CODE',
    picture: 'things/pet',
    name: texts(
      'Tu mascota viaja gratis',
      'La teva mascota viatja gratis',
      'Your pet travels free',
      'Votre animal voyage gratuitement',
      'Il tuo animale viaggia gratis',
    ),
    description: texts(
      '<p>Un trayecto para tu perro o tu gato, en transportín o en camarote para mascotas.</p>',
      '<p>Un trajecte per al teu gos o el teu gat, en transportí o en camarot per a mascotes.</p>',
      '<p>One crossing for your dog or cat, in a carrier or in a pet-friendly cabin.</p>',
      '<p>Une traversée pour votre chien ou votre chat, en caisse de transport ou en cabine pour animaux.</p>',
      '<p>Una traversata per il tuo cane o gatto, nel trasportino o in una cabina per animali.</p>',
    ),
    conditions: typedInBooking,
  },
  {
    code: 'CVN000103',
    id: 815,
    partner: false,
    recommended: false,
    points: 1900,
    use: 'CODE',
    picture: 'scenes/cabin',
    name: texts(
      'Camarote exterior para dos',
      'Camarot exterior per a dos',
      'Outside cabin for two',
      'Cabine extérieure pour deux',
      'Cabina esterna per due',
    ),
    description: texts(
      '<p>Una noche en el mar con ventana, ducha y desayuno para dos.</p>',
      '<p>Una nit al mar amb finestra, dutxa i esmorzar per a dos.</p>',
      '<p>A night at sea with a window, a shower and breakfast for two.</p>',
      '<p>Une nuit en mer avec fenêtre, douche et petit-déjeuner pour deux.</p>',
      '<p>Una notte in mare con finestra, doccia e colazione per due.</p>',
    ),
    conditions: typedInBooking,
  },
  {
    code: 'CVP000101',
    id: 901,
    partner: true,
    recommended: true,
    points: 280,
    use: 'CODE',
    picture: 'things/bicycle',
    name: texts(
      'Un día de bicicleta en Formentera',
      'Un dia de bicicleta a Formentera',
      'A day’s bike hire on Formentera',
      'Une journée de vélo à Formentera',
      'Una giornata in bici a Formentera',
    ),
    description: texts(
      '<p>Recoge la bicicleta en el puerto de La Savina y recorre la isla a tu ritmo.</p>',
      '<p>Recull la bicicleta al port de la Savina i recorre l’illa al teu ritme.</p>',
      '<p>Pick up your bike at La Savina harbour and see the island at your own pace.</p>',
      '<p>Récupérez votre vélo au port de La Savina et découvrez l’île à votre rythme.</p>',
      '<p>Ritira la bici al porto di La Savina e gira l’isola al tuo ritmo.</p>',
    ),
    conditions: givenByPartner,
  },
  {
    code: 'CVP000102',
    id: 902,
    partner: true,
    recommended: false,
    points: 500,
    use: 'CODE',
    picture: 'things/aquarium',
    name: texts(
      'Entrada al acuario Mar Endins',
      'Entrada a l’aquari Mar Endins',
      'Ticket for the Mar Endins aquarium',
      'Entrée à l’aquarium Mar Endins',
      'Ingresso all’acquario Mar Endins',
    ),
    description: texts(
      '<p>Descubre los fondos del Mediterráneo a diez minutos del puerto de Palma.</p>',
      '<p>Descobreix els fons de la Mediterrània a deu minuts del port de Palma.</p>',
      '<p>Discover the depths of the Mediterranean, ten minutes from Palma harbour.</p>',
      '<p>Découvrez les fonds de la Méditerranée à dix minutes du port de Palma.</p>',
      '<p>Scopri i fondali del Mediterraneo a dieci minuti dal porto di Palma.</p>',
    ),
    conditions: givenByPartner,
  },
  {
    code: 'CVP000103',
    id: 903,
    partner: true,
    recommended: false,
    points: 900,
    use: 'CODE',
    picture: 'things/books',
    name: texts(
      'Tarjeta regalo de 15\u00a0€ en librerías',
      'Targeta regal de 15\u00a0€ en llibreries',
      '€15 bookshop gift card',
      'Carte-cadeau de 15\u00a0€ en librairie',
      'Carta regalo da 15\u00a0€ in libreria',
    ),
    description: texts(
      '<p>Para elegir la próxima lectura de cubierta.</p>',
      '<p>Per triar la pròxima lectura de coberta.</p>',
      '<p>To choose your next read for the deck.</p>',
      '<p>Pour choisir votre prochaine lecture sur le pont.</p>',
      '<p>Per scegliere la prossima lettura da ponte.</p>',
    ),
    conditions: givenByPartner,
  },
];
