import type { AdditionalServicesRequest } from '../../booking/extras/additional-services-request';

/** The one pack there is. */
export const pack = {
  title: 'Pack Plus',
  price: '+66,00 €',
  formerPrice: '97,00 €',
  packName: 'Pack 1',
  listItems: [
    { resume: 'resume pack 1', icon: 'corvenna-reload-outline' },
    { resume: 'resume pack 1', icon: 'corvenna-restaurant-outline' },
    { resume: 'resume pack 1', icon: 'corvenna-wifi' },
  ],
} as const;

/** What it holds, with keys of text and price. */
export const packContents = [2, 3, 4].map((number, index) => ({
  icon: pack.listItems[index].icon,
  text: `PACKS_SELECTION.BLOCK_PAKS.TEXTS_PRICES.TEXT_${number}`,
  price: `PACKS_SELECTION.BLOCK_PAKS.TEXTS_PRICES.PRICE_TEXT_${number}`,
}));

export const sampleSailing: AdditionalServicesRequest = {
  acomodacion: 'CALMIRA',
  fechaSalida: '27/05/2022',
  horaSalida: '10:01',
  puertoDestino: 'BAR',
  puertoOrigen: 'IBZ',
  tarifa: 'NOR',
};
