/*
 * Shows the postal address of a member as two lines, or a button to complete it when a part is
 * missing. Both the edit button and the complete button open the same dialog. The component
 * changes nothing itself: after a save it emits changed, and the new address appears when the
 * parent passes in a new member.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import type { LoyaltyMember } from '../../../core/club/loyalty-member';
import { getCountryName } from '../../../core/reference/countries';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';
import { addressOf } from './address-form';
import { PostalAddressComponent } from './postal-address.component';

/** Where the club writes to, or the question for it. */
@Component({
  selector: 'app-personal-data-address',
  imports: [AboutPipe, IconComponent, TranslatePipe],
  template: `
    @let address = this.address();
    <header>
      @let heading = 'PERSONAL_DATA.TITLES.TITLE_4' | translate;
      @let edit = 'PERSONAL_DATA.BUTTONS.EDIT' | translate;
      <h2>{{ heading }}</h2>
      @if (address) {
        <button
          type="button"
          class="button text small"
          [attr.aria-label]="edit | about: heading"
          (click)="goToPostalAddress()"
        >
          <corvenna-icon name="corvenna-update-pencil" />
          {{ edit }}
        </button>
      }
    </header>
    @if (address) {
      <p class="strong">
        {{ address.line }}
        <br />
        {{ address.place }}
      </p>
    } @else {
      <button type="button" class="button second" (click)="goToPostalAddress()">
        {{ 'PERSONAL_DATA.BUTTONS.COMPLETE' | translate }}
      </button>
    }
  `,
  styleUrl: '../data-card.scss',
})
export class AddressComponent {
  private readonly modals = inject(ModalService);

  readonly member = input.required<LoyaltyMember>();
  /** The address may be another one, and with it what the club gives for a complete profile. */
  readonly changed = output<void>();

  /** Undefined while anything of it is missing. */
  protected readonly address = computed(() => {
    const known = addressOf(this.member());
    if (!known) return undefined;
    const { address, postalCode, province, municipality, country } = known;
    // A province is asked for in Spain alone. There an unknown one puts undefined into the list
    // and makes the address incomplete; for another country nothing is added, so nothing can be
    // missing.
    const provinces = country === 'ES' ? [province?.name] : [];
    const place = [postalCode, ...provinces, municipality, getCountryName(country, 'es')];
    // One empty part is enough to give undefined and bring up the button to complete the address.
    // With all parts known, 28901, Madrid and Getafe become "28901, Madrid, Getafe, " followed by
    // the country's name.
    return address && place.every(Boolean) ? { line: address, place: place.join(', ') } : undefined;
  });

  protected goToPostalAddress(): void {
    // The dialog gives true after a save and false when nothing was altered. The filter lets only
    // the first through, so the parent isn't told of a change that never happened.
    this.modals
      .show('white', {
        childComponent: PostalAddressComponent,
        parameters: { member: this.member() },
      })
      .pipe(filter(Boolean))
      .subscribe(() => this.changed.emit());
  }
}
