/*
 * Draws one offer as a card and reports a press of its button, leaving the parent to open the
 * offer.
 */
import { Component, input, output } from '@angular/core';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { ExpiryComponent } from '../../club-view/expiry.component';

/** An offer in a list. */
@Component({
  selector: 'corvenna-offers-card',
  imports: [AboutPipe, ExpiryComponent, SafePipe],
  template: `
    @if (imgUrl()) {
      <img [src]="imgUrl()" alt="" />
    }
    <div class="body">
      <h2 #heading [innerHTML]="title() | safe: 'html'"></h2>
      <app-expiry text="CLUB_OFFERS.EXPIRY" [days]="expiration()" />
      <button
        type="button"
        class="button second"
        [attr.aria-label]="buttonTitle() | about: heading.textContent"
        (click)="show.emit()"
      >
        {{ buttonTitle() }}
      </button>
    </div>
  `,
  styleUrl: './offer.scss',
  host: { class: 'card' },
})
export class OffersCardComponent {
  /**
   * An empty address leaves out the image element.
   */
  readonly imgUrl = input('');
  /** Markup of the club. */
  readonly title = input.required<string>();
  /** Days that are left. */
  readonly expiration = input.required<number>();
  /**
   * Also goes into the spoken label, together with the heading's text. That text is read from the
   * rendered heading, because the title itself is markup.
   */
  readonly buttonTitle = input.required<string>();
  /**
   * Carries no value: the parent binds it per card and knows which offer is meant.
   */
  readonly show = output<void>();
}
