/** A route of the catalogue, in one direction. */
export interface RouteEntry {
  readonly origen: string;
  readonly destino: string;
  /** Codes that a search takes: a port, or the node of an island or coast. */
  readonly codigoOrigen: string;
  readonly codigoDestino: string;
  readonly puertoOrigen: string;
  readonly puertoDestino: string;
  /** "generic" for the company's own routes. */
  readonly entity: string;
  /** "si" when the route is sold for the partner operator. */
  readonly veldrun: string;
}
