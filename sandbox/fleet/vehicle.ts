export interface Vehicle {
  /** "T1", "M1" …; "R1" to "R4" are trailers. */
  readonly type: string;
  /** 0 when the type says it all. */
  readonly metres: number;
}

export function isTrailer(vehicle: Vehicle): boolean {
  return vehicle.type.startsWith('R');
}
