const places: Readonly<Record<string, string | undefined>> = {
  'jaula pequeña': 'CONFIRMATION.SERVICE_RESUME.LITTLE_JAIL',
  'jaula grande': 'CONFIRMATION.SERVICE_RESUME.BIG_JAIL',
  'mascota grande': 'CONFIRMATION.SERVICE_RESUME.BIG_PET',
  'mascota pequeña': 'CONFIRMATION.SERVICE_RESUME.LITTLE_PET',
  mascota: 'CHECKOUT.PET.TEXTS.TEXT_2',
  butaca: 'ACCOMMODATION.CARD_SIMPLE.TITLE',
};

/** Places for pets and seats, which a stored booking may name in Spanish. Other names stay. */
export function tranlateAcomodation(
  name: string | null | undefined,
  translate: (key: string) => string,
): string {
  if (!name) return '';
  const key = places[name.trim().toLowerCase()];
  return key ? translate(key) : name;
}
