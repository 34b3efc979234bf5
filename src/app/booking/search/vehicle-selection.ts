import type { CustomerDataItem, SavedVehicle } from '../../core/club/customer-data.ts';

export interface VehicleSelection {
  /** Missing means no vehicle. */
  readonly counter?: number;
  readonly typeVehicle?: string;
  /** The member's saved vehicle, when it is one. */
  readonly saved?: CustomerDataItem<SavedVehicle>;
}
