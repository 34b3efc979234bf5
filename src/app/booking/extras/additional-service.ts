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
  /** For parking, the registration of the parked vehicle. */
  readonly info1?: string | null;
  readonly isGoing?: boolean;
  readonly isReturn?: boolean;
  /** Only on the server's own lines, which carry a count instead of one entry a unit. */
  readonly cantidad?: number | string;
  /** Only on the server's own lines: "true" when the line belongs to the return leg. */
  readonly vuelta?: string;
}
