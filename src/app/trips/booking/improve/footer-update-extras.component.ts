/*
 * Shows an amount with its label, gives the same text to app-news, and offers the button that
 * leads to payment. It works nothing out itself: the parent supplies the price and acts on
 * confirmEvent.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import { NewsComponent } from '../../../ui-kit/spoken/news.component';

/** What a stored booking or its new extras cost, and the way to pay it. */
@Component({
  selector: 'app-footer-update-extras',
  imports: [NewsComponent, RenderPricePipe, TranslatePipe],
  template: `
    @let name = 'RESERVATION_DATA.TEXTS.TEXT_15' | translate;
    @let amount = price() | renderPrice;
    <p>
      <span class="small quiet">{{ name }}</span>
      <strong>{{ amount }}</strong>
    </p>
    <app-news [text]="name + ' ' + amount" />
    @if (!isPaying()) {
      <button type="button" class="button" (click)="confirmEvent.emit()">
        {{ 'RESERVATION_DATA.BUTTONS.BUTTON_3' | translate }}
      </button>
    }
  `,
  styles: `
    p {
      display: grid;
      white-space: nowrap;
    }

    /* The amount alone, in a low bar: otherwise a button would seem to be missing. */
    :host(:not(:has(.button))) p {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      gap: 0 6px;
    }

    strong {
      font-size: 1.5rem;
      line-height: 1.1;
    }
  `,
  host: { class: 'foot', role: 'contentinfo' },
})
export class FooterUpdateExtrasComponent {
  readonly price = input(0);
  /**
   * While this is true the button is gone from the page, not just disabled. The styles depend on
   * that: without a button inside, the label and the amount move onto one line.
   */
  readonly isPaying = input(false);
  readonly confirmEvent = output<void>();
}
