import { Service, signal } from '@angular/core';

/** Bookings for which an invoice was asked for since the app was started: the company doesn't tell. */
@Service()
export class InvoiceRequestsService {
  private readonly locators = signal<readonly string[]>([]);

  isRequested(locator: string): boolean {
    return this.locators().includes(locator);
  }

  add(locator: string): void {
    this.locators.update((all) => [...all, locator]);
  }
}
