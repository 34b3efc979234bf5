/*
 * Draws the club card with the member's name, document number and level, and below it a QR code of
 * the same document number. Name and number follow the member signal, while the level comes from
 * the points service, which the constructor asks to load it. Tapping the code runs openQR(), which
 * shows the large code and brings this card back afterwards.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { optional } from '../../core/utilities/streams';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { largeCode } from '../../ui-kit/qr-code/large-code.component';
import { QrCodeComponent } from '../../ui-kit/qr-code/qr-code.component';
import { levelName } from '../levels/level-name';

/** The club card, with the code that is read on board and in the shops of partners. */
@Component({
  selector: 'app-club-card-modal',
  imports: [DialogComponent, IconComponent, QrCodeComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'HEADER' | translate" (closed)="close({})">
      <div class="face level-card" [class]="'level-' + level()">
        <div>
          <img src="assets/images/corvenna-logo.svg" alt="Corvenna" />
          <span>{{ levelName() | translate }}</span>
        </div>
        <p class="strong">{{ fullName() }}</p>
        <p>{{ document() }}</p>
      </div>
      <section class="card code">
        <h3>{{ texts + 'CODE' | translate }}</h3>
        <button type="button" (click)="openQR()">
          <app-qr-code [text]="document()" [label]="texts + 'CODE' | translate" />
        </button>
      </section>
      <h3>{{ texts + 'U_CAN' | translate }}</h3>
      <ul class="points">
        <li>
          <corvenna-icon name="corvenna-badge-black" />
          <p>
            <strong>{{ texts + 'OBTAIN' | translate }}</strong> {{ texts + 'OUR' | translate }}
          </p>
        </li>
        <li>
          <corvenna-icon name="corvenna-qr-black" />
          <p>
            <strong>{{ texts + 'USE' | translate }}</strong> {{ texts + 'USE_IN' | translate }}
          </p>
        </li>
      </ul>
    </corvenna-dialog>
  `,
  styleUrl: './club-card-modal.component.scss',
})
export class ClubCardModalComponent extends ModalBase {
  private readonly modals = inject(ModalService);
  private readonly member = inject(UserDataPersService).member;

  protected readonly texts = 'MY_ACCOUNT.CLUB_CARD.';
  private readonly points = inject(PointsBalanceService);
  protected readonly level = this.points.clubLevel;
  protected readonly levelName = levelName();
  /** In capitals, as on any card. */
  protected readonly fullName = computed(() => {
    const { nombre, apellido1, apellido2 } = this.member().userData;
    const names = [nombre, apellido1, apellido2].map((name) => name.trim().toUpperCase());
    // Empty parts are dropped so that they leave no stray spaces: ' Ana ', 'Ruiz' and '' give 'ANA
    // RUIZ'. All three must be strings, as trim() is called on each without a check.
    return names.filter(Boolean).join(' ');
  });
  protected readonly document = computed(() => this.member().userData.numDoc);

  constructor() {
    super();
    // Opening the card asks for the level each time. The request is dropped if the card closes
    // first, and takeUntilDestroyed relies on running inside the constructor to know when that is.
    this.points.loadLevel().pipe(optional('the level'), takeUntilDestroyed()).subscribe();
  }

  /** The code alone, in the place of the card. */
  protected openQR(): void {
    // The number is read once, at the tap, so the large code doesn't follow later changes of the
    // member. Heading and label are handed over as translation keys, not as translated texts.
    const code = largeCode({
      selector: 'app-qr-club-card',
      heading: 'MY_ACCOUNT.UR_CARD',
      text: this.document(),
      label: this.texts + 'CODE',
    });
    // When the large code's stream emits, the card is opened as a new instance, whose constructor
    // loads the level again. The subscription isn't tied to this component's life, because it has
    // to work after this card has given way to the code.
    this.modals.show('white', code).subscribe(() =>
      this.modals.show('white', {
        childComponent: ClubCardModalComponent,
        cssClass: 'modal-100',
      }),
    );
  }
}
