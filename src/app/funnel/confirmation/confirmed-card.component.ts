import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import type { Reservation } from '../../booking/reservation/reservation';
import { isPartnerTrip } from '../../booking/rules/routes';
import { StringUtils } from '../../core/utilities/string-utils';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { MarkedPipe } from '../../ui-kit/punctuation/marked.pipe';
import { ChangeEmailComponent } from './change-email.component';

const texts = 'CONFIRMATION.PERSONAL_DATA.';

/** Thanks the traveller: it is booked, or checked in, and under which locator. */
@Component({
  selector: 'app-confirmation-personal-data',
  imports: [IconComponent, MarkedPipe, TranslatePipe],
  template: `
    @if (!isCancelled()) {
      <corvenna-icon class="done" name="corvenna-check-bold-green" />
    }
    <p>{{ texts + 'TEXT_1' | translate }} {{ holderName() | marked: '!' }}</p>
    @if (!isCheckin()) {
      @if (!isCancelled()) {
        <h2>
          {{ texts + 'TEXT_2' | translate }}{{ reservation().ida.to
          }}{{ texts + 'TEXT_3' | translate }}
        </h2>
      }
    } @else if (checkinTitle(); as title) {
      <h2>{{ title | translate }}</h2>
    }
    <div class="locator">
      <p class="small quiet">{{ texts + 'TEXT_4' | translate }}</p>
      <p class="figure">{{ localizador() }}</p>
    </div>
    <ul class="points">
      @if (email(); as email) {
        <li class="email">
          <corvenna-icon name="corvenna-check-green-circle" />
          <span>
            {{ texts + 'TEXT_5' | translate }} <strong>{{ breakable(email) }}</strong>
          </span>
          @if (!isPartner()) {
            <button
              type="button"
              class="icon-button"
              [attr.aria-label]="'COMMON.MODALS.MODAL_CHANGE_EMAIL.TITLE' | translate"
              (click)="changeEmail(email)"
            >
              <corvenna-icon name="corvenna-update-pencil" />
            </button>
          }
        </li>
      }
      <li>
        <corvenna-icon name="corvenna-check-green-circle" />
        {{ texts + 'TEXT_6' | translate }}
      </li>
    </ul>
    <ng-content />
  `,
  styleUrl: './confirmed-card.component.scss',
  host: { class: 'card' },
})
export class ConfirmedCardComponent {
  private readonly modals = inject(ModalService);
  private readonly checkin = inject(CheckinStoreService);

  readonly reservation = input.required<Reservation>();
  readonly localizador = input.required<string>();
  /** Where the company has sent the confirmation. */
  readonly email = input.required<string>();
  readonly isCheckin = input.required<boolean>();
  /** The company has cancelled a crossing of what was bought. */
  readonly isCancelled = input.required<boolean>();
  /** It has gone to another address now. */
  readonly emailChanged = output<string>();

  protected readonly texts = texts;
  protected readonly breakable = StringUtils.breakableAddress;
  protected readonly holderName = computed(() =>
    StringUtils.personName(this.reservation().ida.checkout.passengers.at(0)?.name ?? ''),
  );
  protected readonly isPartner = computed(() => {
    const { originPort, destinationPort } = this.reservation().ida;
    return isPartnerTrip(originPort, destinationPort);
  });
  protected readonly checkinTitle = computed(() => {
    const { ida, vuelta } = this.checkin.isCheckinType();
    if (ida) return texts + (vuelta ? 'CHECKIN_BOTH' : 'CHECKIN_IDA');
    return vuelta ? texts + 'CHECKIN_VUELTA' : undefined;
  });

  protected changeEmail(email: string): void {
    this.modals
      .show('white', {
        childComponent: ChangeEmailComponent,
        cssClass: 'modal-100',
        parameters: { email, localizador: this.localizador() },
      })
      .subscribe((newEmail) => {
        if (newEmail) this.emailChanged.emit(newEmail);
      });
  }
}
