export interface PointsCardData {
  /** What the booking earns. */
  readonly points: number;
  readonly userAvailablePoints: number;
  readonly expiryPoints: number;
  /** `DD/MM/YYYY` */
  readonly expiryDate: string | null;
}
