import { ExtraServiceCategory as Category } from '../../src/app/booking/codes/extra-codes.ts';
import { texts, type Texts } from '../languages.ts';

/** Something that is sold beside the crossing, by the piece. */
export interface Extra {
  readonly clase: string;
  readonly categoria: string;
  readonly name: Texts;
  readonly price: number;
}

export type SeatPlace = 'basic' | 'side' | 'first_row' | 'table';

/** Web check-in sells places in a lounge, each under a class of its own. */
export const seatClasses: Record<string, Partial<Record<SeatPlace, string>>> = {
  CALMIRA: { basic: 'CKSB', side: 'CKSCV', first_row: 'CKSPF', table: 'CKSMB' },
  ORBELLE: { basic: 'CKNB', side: 'CKNCV', first_row: 'CKNPF' },
  VIP: { basic: 'CKVB', side: 'CKVCV', first_row: 'CKVPF' },
  NOADULTS: { basic: 'CKNEB', side: 'CKNEV' },
};
const seatPrices: Record<SeatPlace, number> = { basic: 3, side: 5, first_row: 7, table: 6 };

const extras: readonly Extra[] = [
  ...ofCategory(Category.category4, [
    [
      'VES',
      4.5,
      texts(
        'Ventana Calmira',
        'Finestra Calmira',
        'Calmira window',
        'Hublot Calmira',
        'Finestrino Calmira',
      ),
    ],
    ['VEV', 6, texts('Ventana VIP', 'Finestra VIP', 'VIP window', 'Hublot VIP', 'Finestrino VIP')],
    [
      'VEN',
      5.5,
      texts(
        'Ventana Orbelle',
        'Finestra Orbelle',
        'Orbelle window',
        'Hublot Orbelle',
        'Finestrino Orbelle',
      ),
    ],
    [
      'SCUNA',
      8,
      texts(
        'Cuna de viaje',
        'Bressol de viatge',
        'Travel cot',
        'Lit bébé de voyage',
        'Culla da viaggio',
      ),
    ],
  ]),
  ...ofCategory(Category.category5, [
    [
      'COMDE',
      6.3,
      texts(
        'Combo desayuno',
        'Combo esmorzar',
        'Breakfast combo',
        'Formule petit-déjeuner',
        'Combo colazione',
      ),
    ],
    [
      'COMAM',
      9,
      texts(
        'Combo bocadillo',
        'Combo entrepà',
        'Sandwich combo',
        'Formule sandwich',
        'Combo panino',
      ),
    ],
    ['COMMN', 11.7, texts('Medio menú', 'Mig menú', 'Half menu', 'Demi-menu', 'Mezzo menù')],
    [
      'COMCN',
      16.2,
      texts('Menú completo', 'Menú complet', 'Full menu', 'Menu complet', 'Menù completo'),
    ],
    [
      'COMIN',
      8.1,
      texts('Menú infantil', 'Menú infantil', 'Children’s menu', 'Menu enfant', 'Menù bambini'),
    ],
    [
      'COMMP',
      22.5,
      texts('Media pensión', 'Mitja pensió', 'Half board', 'Demi-pension', 'Mezza pensione'),
    ],
    [
      'COMPC',
      31.5,
      texts(
        'Pensión completa',
        'Pensió completa',
        'Full board',
        'Pension complète',
        'Pensione completa',
      ),
    ],
    [
      'MEAL',
      48,
      texts('Menú a bordo', 'Menú a bord', 'Meals on board', 'Repas à bord', 'Pasti a bordo'),
    ],
  ]),
  ...ofCategory(Category.category2, [
    [
      'P',
      12,
      texts('Jaula pequeña', 'Gàbia petita', 'Small kennel', 'Petite cage', 'Gabbia piccola'),
    ],
    ['G', 18, texts('Jaula grande', 'Gàbia gran', 'Large kennel', 'Grande cage', 'Gabbia grande')],
    [
      'PA',
      15,
      texts(
        'Butaca con mascota',
        'Butaca amb mascota',
        'Seat with pet',
        'Fauteuil avec animal',
        'Poltrona con animale',
      ),
    ],
    [
      'PCQ',
      45,
      texts(
        'Camarote cuádruple con mascota',
        'Camarot quàdruple amb mascota',
        'Four-berth cabin with pet',
        'Cabine quadruple avec animal',
        'Cabina quadrupla con animale',
      ),
    ],
    [
      'PCQE',
      55,
      texts(
        'Camarote exterior con mascota',
        'Camarot exterior amb mascota',
        'Outside cabin with pet',
        'Cabine extérieure avec animal',
        'Cabina esterna con animale',
      ),
    ],
    [
      'PCD',
      50,
      texts(
        'Camarote doble con mascota',
        'Camarot doble amb mascota',
        'Double cabin with pet',
        'Cabine double avec animal',
        'Cabina doppia con animale',
      ),
    ],
    [
      'AVIHS',
      20,
      texts(
        'Habitáculo pequeño',
        'Habitacle petit',
        'Small compartment',
        'Petit compartiment',
        'Vano piccolo',
      ),
    ],
    [
      'AVIHM',
      25,
      texts(
        'Habitáculo mediano',
        'Habitacle mitjà',
        'Medium compartment',
        'Compartiment moyen',
        'Vano medio',
      ),
    ],
    [
      'AVIHL',
      30,
      texts(
        'Habitáculo grande',
        'Habitacle gran',
        'Large compartment',
        'Grand compartiment',
        'Vano grande',
      ),
    ],
  ]),
  ...ofCategory(Category.category3, [
    [
      'PARKD',
      10,
      texts(
        'Parking Puerto de Denia',
        'Pàrquing Port de Dénia',
        'Denia port parking',
        'Parking du port de Denia',
        'Parcheggio porto di Denia',
      ),
    ],
  ]),
  ...ofCategory(Category.category1, [
    [
      'DEST',
      12,
      texts(
        'Desembarque tardío',
        'Desembarcament tardà',
        'Late disembarkation',
        'Débarquement tardif',
        'Sbarco posticipato',
      ),
    ],
  ]),
  ...ofCategory(Category.category6, [
    [
      'SPEQ',
      25,
      texts(
        'Equipaje voluminoso',
        'Equipatge voluminós',
        'Bulky luggage',
        'Bagage volumineux',
        'Bagaglio voluminoso',
      ),
    ],
  ]),
  ...ofCategory(Category.category7, [
    [
      'PIRAM',
      14,
      texts(
        'Pirámides de Güímar',
        'Piràmides de Güímar',
        'Pyramids of Güímar',
        'Pyramides de Güímar',
        'Piramidi di Güímar',
      ),
    ],
  ]),
  ...ofCategory('Servicio GNL', [
    [
      'CVGNL',
      1,
      texts(
        'Aportación GNL',
        'Aportació GNL',
        'LNG contribution',
        'Contribution GNL',
        'Contributo GNL',
      ),
    ],
  ]),
  ...ofCategory(
    'Servicio Asiento',
    Object.values(seatClasses)
      .flatMap((classes) => Object.entries(classes))
      .map(([place, clase]) => [
        clase,
        seatPrices[place as SeatPlace],
        texts('Asiento', 'Seient', 'Seat', 'Siège', 'Posto'),
      ]),
  ),
];

function ofCategory(
  categoria: string,
  rows: readonly (readonly [clase: string, price: number, name: Texts])[],
): Extra[] {
  return rows.map(([clase, price, name]) => ({ clase, categoria, name, price }));
}

export function extraOf(clase: string): Extra {
  const found = extras.find((one) => one.clase === clase.trim());
  if (!found) throw new Error(`No extra ${clase}`);
  return found;
}
