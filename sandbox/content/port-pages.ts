/*
 * Makes the arrival page of each listed port and the addresses of the port maps. The table of
 * pages is joined at loading with the ids from the configuration, which gives a lookup from id to
 * a function; the text is only put together when that function is called with a request. The maps
 * do not use this table but go through the fleet's list of ports.
 */
import { configuration } from '../configuration.ts';
import { nameOf, ports } from '../fleet/ports.ts';
import { texts, type Language, type Texts } from '../languages.ts';
import { siteUrl } from '../site-address.ts';
import type { Asking } from './asking.ts';

interface PortPage {
  /**
   * The code in capitals, as the fleet has it. Pictures use it unchanged, links in small letters.
   */
  readonly port: string;
  /** Minutes from the terminal to the centre, on foot or by bus. */
  readonly walk?: number;
  /**
   * An entry gives either this or walk, and the choice decides which text the page shows. With
   * both, walk wins.
   */
  readonly bus?: number;
  /** Where the fleet's own table has no name for it. */
  readonly name?: Texts;
}

/** By the names under which the configuration lists the pages. */
const pages: Readonly<Partial<Record<keyof typeof configuration.liferay.ports, PortPage>>> = {
  algeciras: { port: 'ALG', walk: 10 },
  almeria: { port: 'ALM', walk: 12 },
  barcelona: { port: 'BAR', bus: 15 },
  ceuta: { port: 'CEU', walk: 15 },
  denia: { port: 'DEN', walk: 8 },
  formentera: { port: 'FOR', bus: 10 },
  ibiza: { port: 'IBZ', bus: 10 },
  malaga: { port: 'MAL', walk: 15 },
  mallorca: { port: 'PAL', bus: 15 },
  melilla: { port: 'MEL', walk: 10 },
  menorca: {
    port: 'MAH',
    walk: 20,
    name: texts('Menorca', 'Menorca', 'Menorca', 'Minorque', 'Minorca'),
  },
  mostaganem: { port: 'MOS', walk: 20 },
  motril: { port: 'MOT', bus: 15 },
  nador: { port: 'NAD', bus: 20 },
  sete: { port: 'SET', walk: 15, name: texts('Sète', 'Seta', 'Sète', 'Sète', 'Sète') },
  tanger_med: { port: 'TAN', bus: 60 },
  valencia: { port: 'VAL', bus: 25 },
  gran_canarias: { port: 'LPA', bus: 15 },
  tenerife: { port: 'TCI', walk: 15 },
  huelva: { port: 'HUV', bus: 20 },
};

/**
 * Whole sentences as functions, because the name stands after a different preposition in each
 * language. The Record type makes the compiler ask for all the languages.
 */
const welcome: Record<Language, (name: string) => string> = {
  es: (name) => `Ya estás en ${name}`,
  ca: (name) => `Ja ets a ${name}`,
  en: (name) => `Welcome to ${name}`,
  fr: (name) => `Bienvenue à ${name}`,
  it: (name) => `Benvenuti a ${name}`,
};
const onFoot: Record<Language, (minutes: number) => string> = {
  es: (minutes) =>
    `La estación marítima está a ${minutes} minutos a pie del centro. Si viajas en coche, sigue las señales de salida desde la bodega; a la puerta hay parada de taxis.`,
  ca: (minutes) =>
    `L’estació marítima és a ${minutes} minuts a peu del centre. Si viatges en cotxe, segueix els senyals de sortida des de la bodega; a la porta hi ha parada de taxis.`,
  en: (minutes) =>
    `The ferry terminal is a ${minutes}-minute walk from the centre. If you travel by car, follow the exit signs from the hold; there is a taxi rank at the door.`,
  fr: (minutes) =>
    `La gare maritime est à ${minutes} minutes à pied du centre. En voiture, suivez les panneaux de sortie depuis le garage\u00a0; une station de taxis se trouve devant la porte.`,
  it: (minutes) =>
    `La stazione marittima è a ${minutes} minuti a piedi dal centro. Se viaggi in auto, segui le indicazioni di uscita dalla stiva; davanti alla porta c’è un posteggio taxi.`,
};
const byBus: Record<Language, (minutes: number) => string> = {
  es: (minutes) =>
    `A la salida de la estación marítima encontrarás taxis y un autobús que llega al centro en ${minutes} minutos. Si viajas en coche, sigue las señales de salida desde la bodega.`,
  ca: (minutes) =>
    `A la sortida de l’estació marítima trobaràs taxis i un autobús que arriba al centre en ${minutes} minuts. Si viatges en cotxe, segueix els senyals de sortida des de la bodega.`,
  en: (minutes) =>
    `Outside the ferry terminal you will find taxis and a bus that reaches the centre in ${minutes} minutes. If you travel by car, follow the exit signs from the hold.`,
  fr: (minutes) =>
    `À la sortie de la gare maritime, vous trouverez des taxis et un bus qui rejoint le centre en ${minutes} minutes. En voiture, suivez les panneaux de sortie depuis le garage.`,
  it: (minutes) =>
    `All’uscita della stazione marittima trovi i taxi e un autobus che arriva in centro in ${minutes} minuti. Se viaggi in auto, segui le indicazioni di uscita dalla stiva.`,
};

/**
 * A name in the entry goes before the fleet's, so Menorca is Minorque in French. Barcelona has no
 * walk and a bus of 15, so it gets the sentence about the bus with 15 minutes, the picture BAR.jpg
 * and a link to puertos/bar. The 0 after bus satisfies the type, since both times are optional;
 * the entries above each have one of them.
 */
function portPage({ port, walk, bus, name }: PortPage, { language, url }: Asking) {
  const shown = name?.[language] ?? nameOf(port, language);
  return {
    items: [
      {
        icon: `/documents/destinations/${port}.jpg`,
        title: welcome[language](shown),
        content: walk ? onFoot[language](walk) : byBus[language](bus ?? 0),
        link: siteUrl(url, `${language}/puertos/${port.toLowerCase()}`),
      },
    ],
  };
}

/**
 * The key is the value that the configuration holds for the name, not the name itself.
 * Object.entries gives plain strings, hence the cast back to the known names. The arrow function
 * keeps its page and waits for the request, so language and address are never fixed at loading.
 */
export const portPages: Readonly<Record<string, (asking: Asking) => unknown>> = Object.fromEntries(
  Object.entries(pages).map(([name, page]) => [
    configuration.liferay.ports[name as keyof typeof pages],
    (asking: Asking) => portPage(page, asking),
  ]),
);

/** The partner's ports are missing: the app finds them by their coordinates. */
export function portMaps({ language, url }: Asking): Record<string, string> {
  // The result has the code in capitals as its key and in small letters in the path: in English
  // BAR leads to en/puertos/bar/mapa. The three codes left out here still have arrival pages in
  // the table above.
  return Object.fromEntries(
    ports
      .filter(({ code }) => !['HUV', 'LPA', 'TCI'].includes(code))
      .map(({ code }) => [code, siteUrl(url, `${language}/puertos/${code.toLowerCase()}/mapa`)]),
  );
}
