import { texts, type Texts } from '../languages.ts';
import type { Asking } from './asking.ts';

const joinTitle = texts(
  'Viajar con nosotros tiene premio',
  'Viatjar amb nosaltres té premi',
  'Travelling with us pays off',
  'Voyager avec nous, ça se récompense',
  'Viaggiare con noi conviene',
);
const advantages: readonly Texts[] = [
  texts(
    'Gana puntos en cada travesía',
    'Guanya punts a cada travessia',
    'Earn points on every crossing',
    'Gagnez des points à chaque traversée',
    'Guadagna punti a ogni traversata',
  ),
  texts(
    'Cámbialos por cafés, camarotes y descuentos',
    'Canvia’ls per cafès, camarots i descomptes',
    'Swap them for coffees, cabins and discounts',
    'Échangez-les contre des cafés, des cabines et des remises',
    'Trasformali in caffè, cabine e sconti',
  ),
  texts(
    'Recibe ofertas solo para socios',
    'Rep ofertes només per a socis',
    'Get members-only offers',
    'Recevez des offres réservées aux membres',
    'Ricevi offerte riservate ai soci',
  ),
  texts(
    'Reserva en un minuto con tus datos guardados',
    'Reserva en un minut amb les teves dades desades',
    'Book in a minute with your saved details',
    'Réservez en une minute grâce à vos données enregistrées',
    'Prenota in un minuto con i tuoi dati salvati',
  ),
];
const createAccount = texts(
  'Crear una cuenta',
  'Crear un compte',
  'Create an account',
  'Créer un compte',
  'Crea un account',
);
const logIn = texts('Iniciar sesión', 'Iniciar sessió', 'Log in', 'Se connecter', 'Accedi');
const discover = texts(
  'Descubre Corvenna Club',
  'Descobreix Corvenna Club',
  'Discover Corvenna Club',
  'Découvrir Corvenna Club',
  'Scopri Corvenna Club',
);

export function clubAdvantages({ language }: Asking) {
  return {
    image: '/documents/things/club.svg',
    title: joinTitle[language],
    advantatge: advantages.map((advantage) => advantage[language]),
    btn1: { text: createAccount[language] },
    btn2: { text: logIn[language] },
    btn3: { text: discover[language], link: '' },
  };
}

const bannerTitle = texts(
  'Tu viaje, en tu cuenta',
  'El teu viatge, al teu compte',
  'Your trip, in your account',
  'Votre voyage, dans votre compte',
  'Il tuo viaggio, nel tuo account',
);
const bannerSubtitle = texts(
  'Accede o únete a Corvenna Club para ver tus reservas, tus puntos y tus ofertas.',
  'Accedeix o uneix-te a Corvenna Club per veure les teves reserves, els teus punts i les teves ofertes.',
  'Log in or join Corvenna Club to see your bookings, your points and your offers.',
  'Connectez-vous ou rejoignez Corvenna Club pour voir vos réservations, vos points et vos offres.',
  'Accedi o iscriviti a Corvenna Club per vedere le tue prenotazioni, i tuoi punti e le tue offerte.',
);
const bannerButton = texts(
  'Acceder o crear una cuenta',
  'Accedir o crear un compte',
  'Log in or create an account',
  'Se connecter ou créer un compte',
  'Accedi o crea un account',
);

export function clubBanner({ language }: Asking) {
  return {
    image: '/documents/scenes/sunset.svg',
    title: bannerTitle[language],
    subtitle: bannerSubtitle[language],
    btnText: bannerButton[language],
  };
}

const registerTitle = texts(
  'Únete a Corvenna Club',
  'Uneix-te a Corvenna Club',
  'Join Corvenna Club',
  'Rejoignez Corvenna Club',
  'Iscriviti a Corvenna Club',
);
const registerSubtitle = texts(
  'Es gratis y empiezas con 50 puntos.',
  'És gratis i comences amb 50 punts.',
  'It’s free, and you start with 50 points.',
  'C’est gratuit et vous commencez avec 50 points.',
  'È gratis e parti con 50 punti.',
);

export function clubRegistration({ language }: Asking) {
  return {
    image: '/documents/things/club.svg',
    title: registerTitle[language],
    subtitle: registerSubtitle[language],
  };
}

const invitation = texts(
  '<p>Viajar acompañado es mejor. Comparte tu enlace personal y, cuando tus amigos se unan al club, ganaréis puntos los dos.</p><p>Los puntos llegan después de su <strong>primer viaje</strong>. Puedes invitar a tantos amigos como quieras.</p>',
  '<p>Viatjar acompanyat és millor. Comparteix el teu enllaç personal i, quan els teus amics s’uneixin al club, guanyareu punts tots dos.</p><p>Els punts arriben després del seu <strong>primer viatge</strong>. Pots convidar tants amics com vulguis.</p>',
  '<p>Travelling is better in company. Share your personal link and, when your friends join the club, you both earn points.</p><p>The points arrive after their <strong>first trip</strong>. Invite as many friends as you like.</p>',
  '<p>Voyager à plusieurs, c’est mieux. Partagez votre lien personnel\u00a0: quand vos amis rejoignent le club, vous gagnez tous des points.</p><p>Les points arrivent après leur <strong>premier voyage</strong>. Invitez autant d’amis que vous le souhaitez.</p>',
  '<p>In compagnia si viaggia meglio. Condividi il tuo link personale: quando i tuoi amici si iscrivono al club, guadagnate punti entrambi.</p><p>I punti arrivano dopo il loro <strong>primo viaggio</strong>. Puoi invitare tutti gli amici che vuoi.</p>',
);

/** The one content that is a piece of a page, not a record. */
export function inviteFriends({ language }: Asking): string {
  return invitation[language];
}

type Explanation = readonly [text: Texts, more: Texts];

const waysToEarn: readonly Explanation[] = [
  [
    texts('Viaja', 'Viatja', 'Travel', 'Voyagez', 'Viaggia'),
    texts(
      'Un punto por cada euro de tu billete, también con vehículo.',
      'Un punt per cada euro del teu bitllet, també amb vehicle.',
      'One point for every euro of your ticket, vehicles included.',
      'Un point par euro dépensé pour votre billet, véhicule compris.',
      'Un punto per ogni euro del biglietto, veicolo compreso.',
    ),
  ],
  [
    texts(
      'Completa tus retos',
      'Completa els teus reptes',
      'Complete your challenges',
      'Relevez vos défis',
      'Completa le tue sfide',
    ),
    texts(
      'Cada reto suma puntos extra o te regala un cupón.',
      'Cada repte suma punts extra o et regala un cupó.',
      'Each one adds extra points or gives you a voucher.',
      'Chaque défi rapporte des points ou un bon.',
      'Ogni sfida aggiunge punti extra o ti regala un buono.',
    ),
  ],
  [
    texts(
      'Invita a tus amigos',
      'Convida els teus amics',
      'Invite your friends',
      'Invitez vos amis',
      'Invita i tuoi amici',
    ),
    texts(
      'Ganáis puntos los dos después de su primer viaje.',
      'Guanyeu punts tots dos després del seu primer viatge.',
      'You both earn points after their first trip.',
      'Vous gagnez tous deux des points après leur premier voyage.',
      'Guadagnate punti entrambi dopo il loro primo viaggio.',
    ),
  ],
  [
    texts(
      'Celebra tu cumpleaños',
      'Celebra el teu aniversari',
      'Celebrate your birthday',
      'Fêtez votre anniversaire',
      'Festeggia il tuo compleanno',
    ),
    texts(
      'Te esperan puntos de regalo cada año.',
      'T’esperen punts de regal cada any.',
      'Gift points are waiting for you every year.',
      'Des points vous sont offerts chaque année.',
      'Ogni anno ti aspettano punti in regalo.',
    ),
  ],
];

const howPointsWork: readonly Explanation[] = [
  [
    texts(
      '¿Cuándo los recibo?',
      'Quan els rebo?',
      'When do I get them?',
      'Quand les reçoit-on\u00a0?',
      'Quando li ricevo?',
    ),
    texts(
      'Quedan pendientes al reservar y son tuyos al terminar el viaje.',
      'Queden pendents en reservar i són teus en acabar el viatge.',
      'They are pending when you book and yours once the trip is over.',
      'Ils sont en attente à la réservation et acquis à la fin du voyage.',
      'Restano in sospeso alla prenotazione e sono tuoi a fine viaggio.',
    ),
  ],
  [
    texts(
      '¿En qué puedo usarlos?',
      'En què els puc fer servir?',
      'What can I use them for?',
      'À quoi servent-ils\u00a0?',
      'Per cosa posso usarli?',
    ),
    texts(
      'En la tienda del club: a bordo, en tu próxima reserva o con nuestros colaboradores.',
      'A la botiga del club: a bord, a la teva pròxima reserva o amb els nostres col·laboradors.',
      'In the club shop: on board, on your next booking or with our partners.',
      'Dans la boutique du club\u00a0: à bord, pour une prochaine réservation ou chez nos partenaires.',
      'Nel negozio del club: a bordo, nella prossima prenotazione o dai nostri partner.',
    ),
  ],
  [
    texts('¿Caducan?', 'Caduquen?', 'Do they expire?', 'Expirent-ils ?', 'Scadono?'),
    texts(
      'Sí, a los tres años de ganarlos. Te avisamos antes en la app.',
      'Sí, al cap de tres anys de guanyar-los. T’avisem abans a l’app.',
      'Yes, three years after you earn them. We tell you in the app beforehand.',
      'Oui, trois ans après leur obtention. Nous vous prévenons dans l’app.',
      'Sì, tre anni dopo averli guadagnati. Ti avvisiamo prima nell’app.',
    ),
  ],
  [
    texts(
      '¿Puedo regalarlos?',
      'Els puc regalar?',
      'Can I give them away?',
      'Peut-on les offrir ?',
      'Posso regalarli?',
    ),
    texts(
      'Sí, a otro socio con quien hayas compartido un viaje.',
      'Sí, a un altre soci amb qui hagis compartit un viatge.',
      'Yes, to another member you have shared a trip with.',
      'Oui, à un autre membre avec qui vous avez voyagé.',
      'Sì, a un altro socio con cui hai condiviso un viaggio.',
    ),
  ],
];

const explained =
  (explanations: readonly Explanation[]) =>
  ({ language }: Asking) => ({
    items: explanations.map(([text, more]) => ({
      icon: '',
      title: '',
      content: '',
      linkText: '',
      link: '',
      text: text[language],
      subText: more[language],
    })),
  });

export const earningPoints = explained(waysToEarn);
export const usingPoints = explained(howPointsWork);
