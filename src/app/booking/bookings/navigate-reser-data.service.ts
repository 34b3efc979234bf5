import { Service } from '@angular/core';

/** Where the detail of a booking was opened from, and so where it leads back to. */
@Service()
export class NavigateReserDataService {
  private fromHome = false;
  private fromConfirmation = false;

  get isHomeActual(): boolean {
    return this.fromHome;
  }

  get isConfirmActual(): boolean {
    return this.fromConfirmation;
  }

  setIsHomePersistence(fromHome: boolean): void {
    this.fromHome = fromHome;
  }

  setIsConfirmPersistence(fromConfirmation: boolean): void {
    this.fromConfirmation = fromConfirmation;
  }
}
