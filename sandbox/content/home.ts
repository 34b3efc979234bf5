/*
 * Holds the words and links of the home screen in five languages and turns them into the shapes
 * that are sent out. The tables keep all the languages side by side; each exported function picks
 * one by the language of the request and builds addresses from the url of that request, where it
 * needs any. Nothing is changed after loading, so the functions can be called in any order.
 */
import { texts, type Texts } from '../languages.ts';
import { pictureUrl, siteUrl } from '../site-address.ts';
import type { Asking } from './asking.ts';

/**
 * The five texts go by position: Spanish, Catalan, English, French, Italian. Two swapped lines
 * would still compile and show up under the wrong language.
 */
const heroTitle = texts(
  'El mar empieza cuando sueltas amarras.',
  'La mar comença quan deixes anar amarres.',
  'The sea begins when you cast off.',
  'La mer commence quand on largue les amarres.',
  'Il mare comincia quando molli gli ormeggi.',
);

/**
 * The paths of the videos start with a slash, so new URL keeps only the origin of the request's
 * url and drops its path and query. The results are full addresses that work outside the site.
 */
export function hero({ language, url }: Asking) {
  return {
    title: heroTitle[language],
    video: new URL('/site/documents/home.mp4', url).href,
    videoWebM: new URL('/site/documents/home.webm', url).href,
    image: pictureUrl(url, 'home'),
  };
}

interface Slide {
  /**
   * A name for pictureUrl, with its folder, such as things/pet.
   */
  readonly picture: string;
  /**
   * The path without the language and without a leading slash, since homeSlides puts the language
   * and a slash before it. It may carry a query, as the page of Formentera does.
   */
  readonly page: string;
  readonly title: Texts;
  readonly text: Texts;
  readonly link: Texts;
}

const slides: readonly Slide[] = [
  {
    picture: 'destinations/MAH',
    page: 'ofertas/menorca',
    title: texts(
      'Menorca, con el coche lleno',
      'Menorca, amb el cotxe ple',
      'Menorca with a full car',
      'Minorque, la voiture bien remplie',
      'Minorca, con l’auto piena',
    ),
    text: texts(
      'Tablas, sillas y bicicletas: en la bodega cabe todo el verano.',
      'Taules, cadires i bicicletes: a la bodega hi cap tot l’estiu.',
      'Boards, chairs and bikes: the whole summer fits in our hold.',
      'Planches, chaises et vélos\u00a0: tout l’été tient dans notre garage.',
      'Tavole, sedie e biciclette: nella stiva c’è posto per tutta l’estate.',
    ),
    link: texts(
      'Ver horarios',
      'Veure horaris',
      'See times',
      'Voir les horaires',
      'Vedi gli orari',
    ),
  },
  {
    picture: 'scenes/cabin',
    page: 'a-bordo/camarotes',
    title: texts(
      'Duerme en Barcelona, despierta en Palma',
      'Dorm a Barcelona, desperta’t a Palma',
      'Fall asleep in Barcelona, wake up in Palma',
      'Endormez-vous à Barcelone, réveillez-vous à Palma',
      'Addormentati a Barcellona, svegliati a Palma',
    ),
    text: texts(
      'Un camarote, una ducha caliente y el desayuno con vistas.',
      'Un camarot, una dutxa calenta i l’esmorzar amb vistes.',
      'A cabin, a hot shower and breakfast with a view.',
      'Une cabine, une douche chaude et le petit-déjeuner avec vue.',
      'Una cabina, una doccia calda e la colazione con vista.',
    ),
    link: texts(
      'Conoce los camarotes',
      'Coneix els camarots',
      'Discover our cabins',
      'Découvrir les cabines',
      'Scopri le cabine',
    ),
  },
  {
    picture: 'things/pet',
    page: 'viajar-con-mascotas',
    title: texts(
      'También es su viaje',
      'També és el seu viatge',
      'It’s their trip too',
      'C’est aussi son voyage',
      'È anche il suo viaggio',
    ),
    text: texts(
      'Butacas y camarotes para viajar al lado de tu mascota.',
      'Butaques i camarots per viatjar al costat de la teva mascota.',
      'Seats and cabins where you travel next to your pet.',
      'Des fauteuils et des cabines pour voyager près de votre animal.',
      'Poltrone e cabine per viaggiare accanto al tuo animale.',
    ),
    link: texts(
      'Viajar con mascotas',
      'Viatjar amb mascotes',
      'Travelling with pets',
      'Voyager avec un animal',
      'Viaggiare con animali',
    ),
  },
  {
    picture: 'destinations/FOR',
    page: 'ofertas/formentera?origen=app',
    title: texts(
      'Formentera, a media hora',
      'Formentera, a mitja hora',
      'Formentera, half an hour away',
      'Formentera, à une demi-heure',
      'Formentera, a mezz’ora',
    ),
    text: texts(
      'Salidas desde Ibiza durante todo el día, de la mañana a la noche.',
      'Sortides des d’Eivissa durant tot el dia, del matí a la nit.',
      'Departures from Ibiza all day long, from morning till night.',
      'Des départs d’Ibiza toute la journée, du matin au soir.',
      'Partenze da Ibiza per tutto il giorno, dalla mattina alla sera.',
    ),
    link: texts(
      'Elige tu hora',
      'Tria la teva hora',
      'Pick your time',
      'Choisir son heure',
      'Scegli il tuo orario',
    ),
  },
];

/**
 * Flattens each slide to a single language under the field names of the answer, which are partly
 * Spanish and must stay as they are spelled here. For French, the first slide asks siteUrl for
 * fr/ofertas/menorca and pictureUrl for destinations/MAH. The page paths are the same in all the
 * languages; only the prefix differs.
 */
export function homeSlides({ language, url }: Asking) {
  return slides.map((slide) => ({
    titulo: slide.title[language],
    texto: slide.text[language],
    textoBoton: slide.link[language],
    url: siteUrl(url, `${language}/${slide.page}`),
    imagenURL: pictureUrl(url, slide.picture),
  }));
}

/**
 * The position is part of the data, because practicalInformation makes the link from it. Moving an
 * entry or putting one in between gives other entries a new number, and with it another target; a
 * new one at the end leaves the rest alone.
 */
const practical: readonly (readonly [icon: string, title: Texts])[] = [
  [
    'vehicle',
    texts(
      'Viajar con vehículo',
      'Viatjar amb vehicle',
      'Travelling with a vehicle',
      'Voyager avec un véhicule',
      'Viaggiare con un veicolo',
    ),
  ],
  [
    'clock',
    texts(
      'Cuándo estar en el puerto',
      'Quan cal ser al port',
      'When to be at the port',
      'À quelle heure arriver au port',
      'Quando essere al porto',
    ),
  ],
  [
    'pet',
    texts(
      'Viajar con mascotas',
      'Viatjar amb mascotes',
      'Travelling with pets',
      'Voyager avec un animal',
      'Viaggiare con animali',
    ),
  ],
  [
    'safety',
    texts(
      'Seguridad y accesibilidad',
      'Seguretat i accessibilitat',
      'Safety and accessibility',
      'Sécurité et accessibilité',
      'Sicurezza e accessibilità',
    ),
  ],
  [
    'office',
    texts(
      'Oficinas y estaciones marítimas',
      'Oficines i estacions marítimes',
      'Offices and ferry terminals',
      'Agences et gares maritimes',
      'Uffici e stazioni marittime',
    ),
  ],
];

/** The links are the numbers of pages that the app knows itself. */
export function practicalInformation({ language }: Asking) {
  // Index 0 becomes link 1, so vehicle is 1 and office is 5, sent as text and not as a number. The
  // icon is a path from the root without a host, unlike the addresses of the slides, which is why
  // the url of the request is not needed here.
  return practical.map(([icon, title], index) => ({
    title: title[language],
    icon: `/documents/icons/${icon}.svg`,
    link: String(index + 1),
  }));
}
