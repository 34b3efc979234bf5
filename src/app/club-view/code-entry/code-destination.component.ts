/*
 * Shows an icon and a sentence about where the code was sent. The phone input decides both: any
 * text means a code by SMS, an empty one a code by e-mail. The sentence is set as HTML, so address
 * and number go through toMarkup before the translation takes them in.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { StringUtils } from '../../core/utilities/string-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Where the member finds their code. */
@Component({
  selector: 'app-code-destination',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon class="ring large" [name]="phone() ? 'corvenna-phone' : 'corvenna-email'" />
    <p
      class="quiet"
      [innerHTML]="'SHOP.TEXTS.' + (phone() ? 'TEXT_14_A' : 'TEXT_14') | translate: receiver()"
    ></p>
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: 18px;
      padding-block: 18px 6px;
      text-align: center;
      overflow-wrap: anywhere;
    }
  `,
})
export class CodeDestinationComponent {
  /** In full; empty for a code by e-mail. */
  readonly phone = input.required<string>();

  /**
   * Read once, when the component is created, while the phone is followed as a signal.
   */
  private readonly email = inject(UserDataPersService).userData.userData.email;
  /** They stand within markup. */
  protected readonly receiver = computed(() => ({
    email: StringUtils.toMarkup(this.email),
    phone: StringUtils.toMarkup(this.phone()),
  }));
}
