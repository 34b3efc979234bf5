import { ExtraServiceClass, isMeal } from '../../../booking/codes/extra-codes';
import { PortCode } from '../../../booking/codes/port-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import type { FoodExtrasContent } from '../../../core/content/contents';
import { NumberUtils } from '../../../core/utilities/number-utils';

type Services = readonly AdditionalService[];

/** One kind of meal, on the legs that offer it: each leg has a line of its own. */
export interface MealCard {
  readonly title: string;
  readonly description: string;
  /** Key of the text that stands in for a description which the editors haven't written. */
  readonly text: string;
  /** One of the configuration's `foodImages`. */
  readonly picture: string | undefined;
  readonly service: AdditionalService;
  readonly ida: AdditionalService | undefined;
  readonly vuelta: AdditionalService | undefined;
}

type KnownMeal = readonly [text: string, picture?: string];

const known: Readonly<Record<string, KnownMeal | undefined>> = {
  [ExtraServiceClass.comDE]: ['COMDE', 'comde'],
  [ExtraServiceClass.comAM]: ['COMAM', 'comam'],
  [ExtraServiceClass.comMN]: ['COMMN', 'commn'],
  [ExtraServiceClass.comMD]: ['COMMN', 'commd'],
  [ExtraServiceClass.comCD]: ['COMCD', 'comcd'],
  [ExtraServiceClass.comCN]: ['COMCD', 'comcn'],
  [ExtraServiceClass.comID]: ['COMID', 'comid'],
  [ExtraServiceClass.comIN]: ['COMID', 'comin'],
  [ExtraServiceClass.meal]: ['MENUVELDRUN'],
};

/** How many meals half and full board are depends on how long the way is. */
const knownOnRoute: readonly (readonly [
  ports: readonly string[],
  meals: Readonly<Record<string, KnownMeal | undefined>>,
])[] = [
  [
    [PortCode.sete, PortCode.nador],
    {
      [ExtraServiceClass.comMP]: ['COMMP1', 'commp'],
      [ExtraServiceClass.comPC]: ['COMPC1', 'compc'],
    },
  ],
  [
    [PortCode.valencia, PortCode.mosta],
    {
      [ExtraServiceClass.comMP]: ['COMMP2', 'commp1'],
      [ExtraServiceClass.comPC]: ['COMPC2', 'compc1'],
      [ExtraServiceClass.comAP]: ['COMAP', 'comap'],
    },
  ],
];

/** The meals of both legs, each once. `route` holds the codes of its two ends. */
export function mealCards(
  going: Services,
  back: Services,
  route: readonly string[],
  content: FoodExtrasContent | undefined,
): readonly MealCard[] {
  const [ida, vuelta] = [going.filter(isMeal), back.filter(isMeal)];
  const onRoute = knownOnRoute.find(([ports]) => ports.every((port) => route.includes(port)))?.[1];
  const classes = new Set([...ida, ...vuelta].map(({ clase }) => clase));
  return [...classes].map((clase) => {
    const ofClass = (services: Services) => services.find((one) => one.clase === clase);
    const service = (ofClass(ida) ?? ofClass(vuelta))!;
    const [text, picture] = known[clase] ?? onRoute?.[clase] ?? [];
    const told = content?.extras?.find(({ extraCode }) => extraCode === clase);
    return {
      title: told?.extraTitle ?? service.descripcion,
      description: told?.extraDescr ?? '',
      text: text ? `IMPROVE_EXPERIENCE.ACCOMMODATIONS.FOOD.${text}` : '',
      picture,
      service,
      ida: ofClass(ida),
      vuelta: ofClass(vuelta),
    };
  });
}

/** A tenth less is paid online. */
export const onboardPrice = (price: number): number =>
  NumberUtils.getNumberFixed((price * 100) / 90, 1);
