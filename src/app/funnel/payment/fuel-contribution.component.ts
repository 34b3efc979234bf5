import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { isContribution } from '../../booking/codes/extra-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { ApiService, type GnlConfig } from '../../core/http/api.service';
import { currentLanguage } from '../../core/language/current-language';
import { CompanyLinkService } from '../../core/links/company-link.service';
import { StorageService } from '../../core/storage/storage.service';
import { optional } from '../../core/utilities/streams';

/** What the traveller adds for cleaner fuel, on a trip whose ships sail on it. */
@Component({
  selector: 'app-fuel-contribution',
  imports: [TranslatePipe],
  templateUrl: './fuel-contribution.component.html',
  styleUrl: './fuel-contribution.component.scss',
})
export class FuelContributionComponent {
  private readonly storage = inject(StorageService);
  private readonly links = inject(CompanyLinkService);
  private readonly translate = inject(TranslateService);
  private readonly reservations = inject(ReservationPersService);
  private readonly trip = this.reservations.reservationTripActual;

  private readonly config = toSignal(
    inject(ApiService).getGnlConfig().pipe(optional('the contribution to cleaner fuel')),
  );
  protected readonly offer = computed(() => {
    const config = this.config();
    const { ida, vuelta } = this.trip;
    const hasLine = [ida, vuelta].some(({ extra }) => extra.additionalService.some(isContribution));
    const sailsOnGas = [ida, vuelta].some(({ codBuque }) =>
      config?.buquesGNL.includes(codBuque ?? ''),
    );
    return hasLine && sailsOnGas ? config : undefined;
  });
  /** The box that is chosen; 0 for none, or for an amount of the traveller's own. */
  protected readonly activateBox = signal(0);
  protected readonly otherValue = signal('');

  constructor() {
    this.storage.setColaborateGNL(null);
    // It belongs to this payment, and must not be added to another. By now the stores may hold a booking that
    // was opened over this page: what that one gives stays.
    inject(DestroyRef).onDestroy(() => {
      const { isModification } = this.reservations.getModifyinbReservation();
      if (!isModification) this.storage.setColaborateGNL(0);
    });
  }

  protected colaboreWith(amount: number): void {
    const chosen = amount === this.activateBox() ? 0 : amount;
    this.otherValue.set('');
    this.activateBox.set(chosen);
    this.storage.setColaborateGNL(Math.trunc(chosen));
  }

  protected typeOther(text: string): void {
    this.otherValue.set(text);
    this.activateBox.set(0);
    this.storage.setColaborateGNL(Math.max(0, Number.parseInt(text) || 0));
  }

  protected linkOf(offer: GnlConfig): string | undefined {
    const language = currentLanguage(this.translate).toUpperCase();
    return this.links.addressOf(offer[`gnlLink${language}` as 'gnlLinkES'] || offer.gnlLinkES);
  }
}
