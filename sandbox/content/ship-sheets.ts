/*
 * Builds a data sheet for each ship of the fleet and the index that says where to find it.
 * Measures come from a table by type and are varied by the ship's place in the fleet's list;
 * services come from two tables whose rules are asked about the ship. The index and the lookup of
 * sheets use the same path function, so they agree as long as both get their ships from that list.
 */
import { ships, type Ship } from '../fleet/ships.ts';
import { texts, type Texts } from '../languages.ts';
import type { Asking } from './asking.ts';

interface Service {
  /**
   * Becomes the field name in the answer, so it has to be spelled as the receiver expects.
   */
  readonly key: string;
  readonly label: Texts;
  /**
   * Is asked anew for each sheet. A no empties the label and does not remove the service.
   */
  readonly onBoard: (ship: Ship) => boolean;
}

/**
 * Only the plain type counts; FAST FERRY and SUPER FAST FERRY do not.
 */
const isFerry = ({ type }: Ship) => type === 'FERRY';
/**
 * Judged by the number of accommodations: four are enough, three are not.
 */
const hasCabins = ({ accommodations }: Ship) => accommodations.length > 3;
const always = () => true;

const services: readonly Service[] = [
  {
    key: 'tituloRestaurante',
    label: texts(
      'Cafetería y restaurante',
      'Cafeteria i restaurant',
      'Café and restaurant',
      'Cafétéria et restaurant',
      'Caffetteria e ristorante',
    ),
    onBoard: always,
  },
  {
    key: 'tituloTienda',
    label: texts('Tienda', 'Botiga', 'Shop', 'Boutique', 'Negozio'),
    onBoard: isFerry,
  },
  {
    key: 'tituloPiscina',
    label: texts(
      'Piscina en cubierta',
      'Piscina a coberta',
      'Pool on deck',
      'Piscine sur le pont',
      'Piscina sul ponte',
    ),
    // The pool goes by the flag for natural gas, the same one that the sheet shows as usaGNL.
    onBoard: ({ naturalGas }) => naturalGas,
  },
  {
    key: 'tituloMascotas',
    label: texts(
      'Mascotas con videocámara',
      'Mascotes amb videocàmera',
      'Pet area with live cameras',
      'Espace animaux avec caméras',
      'Area animali con videocamera',
    ),
    onBoard: isFerry,
  },
  {
    key: 'tituloFamilia',
    label: texts(
      'Zona infantil',
      'Zona infantil',
      'Children’s area',
      'Espace enfants',
      'Area bambini',
    ),
    onBoard: hasCabins,
  },
  {
    key: 'tituloPMR',
    label: texts(
      'Movilidad reducida',
      'Mobilitat reduïda',
      'Reduced mobility',
      'Mobilité réduite',
      'Mobilità ridotta',
    ),
    onBoard: always,
  },
];

const smartServices: readonly Service[] = [
  {
    key: 'tituloInternet',
    label: texts('Wifi a bordo', 'Wifi a bord', 'Wi-Fi on board', 'Wi-Fi à bord', 'Wi-Fi a bordo'),
    onBoard: always,
  },
  {
    key: 'tituloWhatsapp',
    label: texts(
      'WhatsApp gratis durante el viaje',
      'WhatsApp gratis durant el viatge',
      'Free WhatsApp during the trip',
      'WhatsApp gratuit pendant le voyage',
      'WhatsApp gratis durante il viaggio',
    ),
    onBoard: always,
  },
  {
    key: 'tituloQr',
    label: texts(
      'Abre el camarote con un código QR',
      'Obre el camarot amb un codi QR',
      'Open your cabin with a QR code',
      'Ouvrez votre cabine avec un code QR',
      'Apri la cabina con un codice QR',
    ),
    onBoard: hasCabins,
  },
  {
    key: 'tituloSmartTV',
    label: texts(
      'Televisor en el camarote',
      'Televisor al camarot',
      'TV in your cabin',
      'Télévision dans la cabine',
      'TV in cabina',
    ),
    onBoard: hasCabins,
  },
  {
    key: 'tituloTv',
    label: texts(
      'Cine y series en tu móvil',
      'Cinema i sèries al mòbil',
      'Films and series on your phone',
      'Films et séries sur votre téléphone',
      'Film e serie sul telefono',
    ),
    onBoard: always,
  },
];

/**
 * The keys must cover all the types a ship can have, since shipSheet takes the measures apart
 * without asking whether they were found.
 */
const size = {
  FERRY: { length: 186, beam: 26, people: 950, vehicles: 480, knots: 23 },
  'FAST FERRY': { length: 86, beam: 24, people: 800, vehicles: 180, knots: 35 },
  'SUPER FAST FERRY': { length: 125, beam: 28, people: 1200, vehicles: 400, knots: 38 },
} as const;

/**
 * Gives one object with a single field for each service, in the order of the table. A fast ferry
 * gets an empty tituloTienda and not a shorter list, so the length is the same for all ships.
 */
const listed = (offered: readonly Service[], ship: Ship, { language }: Asking) =>
  offered.map(({ key, label, onBoard }) => ({ [key]: onBoard(ship) ? label[language] : '' }));

function shipSheet(ship: Ship, asking: Asking) {
  const { length, beam, people, vehicles, knots } = size[ship.type];
  // Gives ships of one type slightly different figures. The third ship has 2 here: as a FERRY it
  // is 186 + 2 = 188 long and carries 950 + 24 = 974 people. indexOf compares by identity, so the
  // ship must be the object from the list; a copy would give -1.
  const spread = ships.indexOf(ship);
  return {
    nombreBuque: ship.name,
    esloraBuque: length + spread,
    mangaBuque: beam,
    capacidadPersonas: people + spread * 12,
    capacidadVehiculos: ship.hold === 'nothing' || ship.hold === 'bicycles' ? 0 : vehicles,
    velocidadBuque: knots,
    usaGNL: ship.naturalGas,
    'imgs-cabecera': [1, 2, 3].map((view) => ({
      imagen: `/documents/ships/${ship.code}-${view}.svg`,
    })),
    servicios: listed(services, ship, asking),
    serviciosSmart: listed(smartServices, ship, asking),
  };
}

/**
 * The first ship gets 1201 and the third 1203. The number follows the order of the list, so a ship
 * put in between moves the paths of those after it.
 */
const pathOf = (ship: Ship) =>
  `structured-contents/${1200 + ships.indexOf(ship) + 1}/rendered-content/1200`;

/** Where the sheet of each ship is found. */
export function shipMap() {
  // A list of objects with one field each, from the ship's code to its path, and not one object
  // for all.
  return ships.map((ship) => ({ [ship.code]: pathOf(ship) }));
}

/**
 * Keyed by the whole path, so a path taken from shipMap finds its sheet directly. The sheet itself
 * is built at each call, in the language asked for.
 */
export const shipSheets: Readonly<Record<string, (asking: Asking) => unknown>> = Object.fromEntries(
  ships.map((ship) => [pathOf(ship), (asking: Asking) => shipSheet(ship, asking)]),
);
