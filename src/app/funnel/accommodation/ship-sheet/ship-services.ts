import { type ShipServiceIcon, ShipServiceIcons } from '../../../booking/codes/ship-codes';
import type { ShipSheet } from '../../../core/content/contents';

interface ShipService {
  readonly icon: string;
  readonly label: string;
  /** Key of the text that stands in for it. */
  readonly text?: string;
}

/** What the ship has on board. A service that both lists tell of is named as in the first one. */
export function shipServices({
  servicios,
  serviciosSmart,
}: Pick<ShipSheet, 'servicios' | 'serviciosSmart'>): readonly ShipService[] {
  const labels = new Map(
    [...serviciosSmart, ...servicios].flatMap(Object.entries<string>).filter(([, label]) => label),
  );
  return [...labels].map(([key, label]) => {
    const known: Partial<ShipServiceIcon> = ShipServiceIcons.find((one) => one.key === key) ?? {};
    return { icon: known.icon ?? 'corvenna-description-pet', label, text: known.name };
  });
}
