export interface VehicleSelection {
  /** Missing means no vehicle. */
  readonly counter?: number;
  readonly typeVehicle?: string;
}
