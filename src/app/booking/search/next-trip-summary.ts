/** The search as its screens show it; empty until something is chosen. */
export interface NextTripSummary {
  /** Names of origin and destination. */
  readonly from?: string;
  readonly to?: string;
  readonly date?: string;
  /** Going date, then return date, each `YYYY-MM-DD`. */
  readonly dates?: readonly (string | null)[];
  readonly passenger?: string;
  readonly vehicle?: string | null;
  readonly pet?: string | null;
  readonly bonus?: string;
  readonly bonusCode?: string;
  /** Prices of the neighbouring days are wanted too. */
  readonly calendar3DaysCheck?: boolean;
}
