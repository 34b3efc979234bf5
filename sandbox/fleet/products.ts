import type { AccommodationProductContent } from '../../src/app/core/content/accommodation-product-content.ts';
import { configuration } from '../configuration.ts';
import { texts, type Language, type Texts } from '../languages.ts';
import { accommodations } from './accommodations.ts';

/** What the app tells about an accommodation before it is chosen. */
interface Product {
  readonly title: Texts;
  readonly description: Texts;
  readonly features: readonly Texts[];
}

const socket = texts(
  'Enchufe y USB',
  'Endoll i USB',
  'Power socket and USB',
  'Prise électrique et USB',
  'Presa elettrica e USB',
);
const legroom = texts(
  'Más espacio para las piernas',
  'Més espai per a les cames',
  'More legroom',
  'Plus de place pour les jambes',
  'Più spazio per le gambe',
);
const drink = texts(
  'Bebida de bienvenida',
  'Beguda de benvinguda',
  'Welcome drink',
  'Boisson de bienvenue',
  'Drink di benvenuto',
);
const bathroom = texts(
  'Baño privado con ducha',
  'Bany privat amb dutxa',
  'Private bathroom with shower',
  'Salle de bain privée avec douche',
  'Bagno privato con doccia',
);
const linen = texts(
  'Sábanas y toallas',
  'Llençols i tovalloles',
  'Bed linen and towels',
  'Draps et serviettes',
  'Lenzuola e asciugamani',
);
const view = texts('Vistas al mar', 'Vistes al mar', 'Sea view', 'Vue sur la mer', 'Vista mare');

const standardSeat: Product = {
  title: texts(
    'Siéntate y disfruta',
    'Seu i gaudeix',
    'Sit back and enjoy',
    'Installez-vous et profitez',
    'Siediti e goditi il viaggio',
  ),
  description: texts(
    'Una butaca cómoda en el salón principal, cerca de la cafetería.',
    'Una butaca còmoda al saló principal, a prop de la cafeteria.',
    'A comfortable seat in the main lounge, close to the café.',
    'Un fauteuil confortable dans le salon principal, près de la cafétéria.',
    'Una poltrona comoda nel salone principale, vicino alla caffetteria.',
  ),
  features: [socket],
};

const betterSeat: Product = {
  title: texts(
    'Viaja más ancho',
    'Viatja més ample',
    'More room for you',
    'Voyagez plus à l’aise',
    'Viaggia più comodo',
  ),
  description: texts(
    'Una butaca más ancha en un salón tranquilo, con atención en tu asiento.',
    'Una butaca més ampla en un saló tranquil, amb atenció al teu seient.',
    'A wider seat in a quiet lounge, with service at your seat.',
    'Un fauteuil plus large dans un salon calme, avec un service à votre place.',
    'Una poltrona più ampia in un salone tranquillo, con servizio al posto.',
  ),
  features: [legroom, socket, drink],
};

const insideCabin: Product = {
  title: texts(
    'Descansa de verdad',
    'Descansa de veritat',
    'A proper rest',
    'Un vrai repos',
    'Riposa davvero',
  ),
  description: texts(
    'Un camarote interior con literas para llegar descansado.',
    'Un camarot interior amb lliteres per arribar descansat.',
    'An inside cabin with bunks, to arrive well rested.',
    'Une cabine intérieure avec couchettes, pour arriver reposé.',
    'Una cabina interna con cuccette, per arrivare riposati.',
  ),
  features: [bathroom, linen],
};

const outsideCabin: Product = {
  title: texts(
    'Despierta frente al mar',
    'Desperta davant del mar',
    'Wake up to the sea',
    'Réveillez-vous face à la mer',
    'Svegliati davanti al mare',
  ),
  description: texts(
    'Un camarote exterior con ventana y todas las comodidades.',
    'Un camarot exterior amb finestra i totes les comoditats.',
    'An outside cabin with a window and every comfort.',
    'Une cabine extérieure avec fenêtre et tout le confort.',
    'Una cabina esterna con finestra e ogni comodità.',
  ),
  features: [view, bathroom, linen],
};

const privateRoom: Product = {
  title: texts(
    'Una sala para los tuyos',
    'Una sala per als teus',
    'A room of your own',
    'Un salon rien que pour vous',
    'Una sala tutta per voi',
  ),
  description: texts(
    'Una sala privada con sofás y mesa para viajar en familia o con amigos.',
    'Una sala privada amb sofàs i taula per viatjar en família o amb amics.',
    'A private room with sofas and a table, for families and friends.',
    'Un salon privé avec canapés et table, pour voyager en famille ou entre amis.',
    'Una sala privata con divani e tavolo, per viaggiare in famiglia o tra amici.',
  ),
  features: [socket, drink],
};

const products: Record<string, Product> = {
  CALMIRA: standardSeat,
  C4: insideCabin,
  C4P: outsideCabin,
  C4H: insideCabin,
  C4M: insideCabin,
  C2: insideCabin,
  CVM: privateRoom,
};

const upgradeTitle = texts(
  'Por un poco más',
  'Per una mica més',
  'For a little more',
  'Pour un peu plus',
  'Per poco di più',
);
const labels = {
  conditions: texts('Condiciones', 'Condicions', 'Conditions', 'Conditions', 'Condizioni'),
  perJourney: texts('por trayecto', 'per trajecte', 'by route', 'par trajet', 'a tratta'),
  recommended: texts('Recomendado', 'Recomanat', 'Recommended', 'Recommandé', 'Consigliato'),
  lastPlaces: texts(
    'Últimas plazas',
    'Últimes places',
    'Last places',
    'Dernières places',
    'Ultimi posti',
  ),
  choose: texts('Lo quiero', 'El vull', 'I want this one', 'Je le veux', 'Lo voglio'),
};

/** One record for each accommodation; the cabins of one ship have a window, and a record of their own. */
export function accommodationProducts(language: Language): AccommodationProductContent[] {
  const record = (producto: string, product: Product): AccommodationProductContent => {
    const { title, description, features } = product;
    const [ship, code] = producto.includes('-') ? producto.split('-') : ['GEN', producto];
    const picture = `${configuration.accommImgHeader}${ship}-${code}-DESKTOP.png`;
    return {
      producto,
      descripcion: description[language],
      detalles: title[language],
      descripcionNivel2: upgradeTitle[language],
      detalleNivel2: title[language],
      iconoNivel2: '',
      imagen: picture,
      imagenProducto: picture,
      caracteristicas: features.map((feature) => ({ item: feature[language] })),
      labelCondiciones: labels.conditions[language],
      labelPorTrayecto: labels.perJourney[language],
      labelRecomendado: labels.recommended[language],
      labelUltimasPlazas: labels.lastPlaces[language],
      textoBoton: labels.choose[language],
    };
  };
  return [
    ...accommodations.map(({ code, kind }) =>
      record(code, products[code] ?? (kind === 'seat' ? betterSeat : outsideCabin)),
    ),
    record('ABR-C4', outsideCabin),
    record('ABR-C2', outsideCabin),
  ];
}
