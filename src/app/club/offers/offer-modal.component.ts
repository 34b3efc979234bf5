/*
 * Shows one offer with its picture, title, text and remaining days, all handed in by whoever opens
 * the dialog. It requests nothing itself, and closing it gives an empty object.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { ExpiryComponent } from '../../club-view/expiry.component';

/** One offer of the club, in full. */
@Component({
  selector: 'corvenna-offer-modal',
  imports: [DialogComponent, ExpiryComponent, SafePipe, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'OFFERS_PAGE.MODAL.TITLE' | translate" (closed)="close({})">
      @if (imageSrc()) {
        <img [src]="imageSrc()" alt="" />
      }
      <h3 [innerHTML]="title() | safe: 'html'"></h3>
      <div [innerHTML]="text() | safe: 'html'"></div>
      <app-expiry text="CLUB_OFFERS.EXPIRY" [days]="expiration()" />
    </corvenna-dialog>
  `,
  styleUrl: './offer.scss',
})
export class OfferModalComponent extends ModalBase {
  /**
   * Left empty when the offer has no picture; the image element is then omitted.
   */
  readonly imageSrc = input('');
  /**
   * Rendered through innerHTML, so its tags take effect and aren't shown as text.
   */
  readonly title = input.required<string>();
  /** Markup of the club, like the title. */
  readonly text = input.required<string>();
  /**
   * Days that are left, passed on to the ExpiryComponent of club-view.
   */
  readonly expiration = input.required<number>();
}
