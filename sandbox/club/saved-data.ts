import type { World } from '../world.ts';

/** What a member keeps for later bookings: a companion, a vehicle, a route, a preference. */
export interface SavedItem {
  readonly memberId: number;
  readonly id: number;
  readonly form: string;
  readonly data: Readonly<Record<string, unknown>>;
}

export interface SavedDataChange {
  readonly data: Readonly<Record<string, unknown>>;
  readonly form_sd: string;
  readonly method: 'POST' | 'PUT' | 'DELETE';
  readonly customer_data_id?: number;
}

/** With the number of an item, a change replaces or removes it; without one it adds another. */
export function changeSavedData(
  world: World,
  memberId: number,
  changes: readonly SavedDataChange[],
): void {
  const items = world.club.savedItems;
  for (const { data, form_sd: form, method, customer_data_id: id } of changes) {
    const index = items.findIndex((item) => item.memberId === memberId && item.id === id);
    if (method === 'DELETE') {
      if (index >= 0) items.splice(index, 1);
      continue;
    }
    const item = {
      memberId,
      id: index >= 0 ? items[index].id : Math.max(7000, ...items.map((one) => one.id)) + 1,
      form,
      data: asTexts(data),
    };
    items.splice(index >= 0 ? index : items.length, 1, item);
  }
}

/** The store only knows texts: what was saved as true comes back as "true". */
function asTexts(data: Readonly<Record<string, unknown>>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(data).map(([key, value]) => [key, value == null ? '' : String(value)]),
  );
}

/** "PAL-BAR", or "-" for a member without one. */
export function favouriteRoute(world: World, memberId: number): string {
  const saved = world.club.savedItems
    .filter((item) => item.memberId === memberId && item.form === 'FavoriteJourney')
    .at(-1);
  return `${saved?.data['port_from'] ?? ''}-${saved?.data['port_to'] ?? ''}`;
}
