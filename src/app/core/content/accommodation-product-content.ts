/** What the content server tells of one seat or cabin. */
export interface AccommodationProductContent {
  /** Ship code, "-" and accommodation code, or the accommodation code for all ships. */
  readonly producto: string;
  /** Title and text of its detail sheet. */
  readonly detalles: string;
  readonly descripcion: string;
  /** The same of its upgrade. */
  readonly detalleNivel2: string;
  readonly descripcionNivel2: string;
  readonly iconoNivel2: string;
  readonly caracteristicas: readonly { readonly item: string }[];
  /** Addresses of pictures. */
  readonly imagen: string;
  readonly imagenProducto: string;
  readonly labelCondiciones: string;
  readonly labelPorTrayecto: string;
  readonly labelRecomendado: string;
  readonly labelUltimasPlazas: string;
  readonly textoBoton: string;
}

/** A ship may have a record of its own for an accommodation that all ships have. */
export function findAccommodationContent(
  products: readonly AccommodationProductContent[],
  ship: string,
  accommodation: string,
): AccommodationProductContent | undefined {
  return [`${ship}-${accommodation}`, accommodation]
    .map((key) => products.find(({ producto }) => producto === key))
    .find((product) => product !== undefined);
}
