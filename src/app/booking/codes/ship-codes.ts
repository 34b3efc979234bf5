import type { CodeOf } from './code-of.ts';

export const ShipCode = {
  /** Begins the names of one class of ships. */
  VYN: 'VYN',
  /** Its crossings around midnight are listed first. */
  HOB: 'HOB',
  /** Offers no cabins. */
  TLV: 'TLV',
  /** The subsidised ship between Algeciras and Ceuta. */
  KDW: 'KDW',
  /** Charges fixed supplements for cabins on Melilla routes. */
  KVR: 'KVR',
  /** Offers cabins only when a private room is among them. */
  PLW: 'PLW',
  /** Has a low hold. */
  ZR4: 'ZR4',
} as const;
export type ShipCode = CodeOf<typeof ShipCode>;

/** `tipoBuque` of the ships that have seats only. */
export const SuperFastFerry = 'SUPER FAST FERRY';

/** Between Ibiza and Formentera the one ship whose tickets hold for its own departure only. */
export const NoOpenTicketShipCode = 'VKN';

/** When the overnight crossing of ship HOB leaves. */
export const MidnightDepartureHours: readonly string[] = [
  '00:00',
  '00:01',
  '00:02',
  '23:56',
  '23:57',
  '23:58',
];

export interface ShipServiceIcon {
  /** Field of the ship's sheet that names the service. */
  readonly key: string;
  readonly icon: string;
  /** Key of the text that is shown in place of the sheet's own. */
  readonly name?: string;
}

export const ShipServiceIcons: readonly ShipServiceIcon[] = [
  { key: 'tituloInternet', icon: 'corvenna-ship-service-wifi' },
  { key: 'tituloMascotas', icon: 'corvenna-ship-service-video-pet' },
  { key: 'tituloPiscina', icon: 'corvenna-ship-service-pool' },
  {
    key: 'tituloPMR',
    icon: 'corvenna-ship-service-discapacity',
    name: 'CHECKOUT.PASSENGER.ESPECIAL_ASSISTANCES.ITEM_8',
  },
  { key: 'tituloRestaurante', icon: 'corvenna-ship-service-restaurant' },
  { key: 'tituloTienda', icon: 'corvenna-ship-service-store' },
  { key: 'tituloFamilia', icon: 'corvenna-ship-service-special-family' },
  { key: 'tituloQr', icon: 'corvenna-ship-service-qr' },
  { key: 'tituloWhatsapp', icon: 'corvenna-ship-service-whatsapp' },
  { key: 'tituloTv', icon: 'corvenna-ship-service-movie-tv' },
  { key: 'tituloSmartTV', icon: 'corvenna-ship-service-smart-tv' },
  { key: 'tituloCartelera', icon: 'corvenna-ship-service-digital-posters' },
  { key: 'tituloTotems', icon: 'corvenna-ship-service-restaurant' },
];
