/** One unit of an extra: two menus of one kind are two equal entries. */
export interface AdditionalService {
  readonly categoria: string;
  readonly clase: string;
  readonly servicio: string;
  readonly grupo: string;
  readonly descripcion: string;
  /** Euros for one unit. */
  readonly precio: number;
  readonly fecha: string;
  readonly hora: string;
  readonly orden: string;
  /** It isn't for the day on which its crossing leaves, and keeps its day when that changes. */
  readonly hasOwnDay?: true;
}
