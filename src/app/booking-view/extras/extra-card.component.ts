import {
  afterNextRender,
  booleanAttribute,
  Component,
  ElementRef,
  inject,
  Injector,
  input,
  output,
} from '@angular/core';
import type { AdditionalService } from '../../booking/extras/additional-service';
import { bringIntoSight } from '../../core/utilities/bring-into-sight';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';
import { AddedButtonComponent } from './added-button.component';

/**
 * One extra on offer: its picture or icon, what it is, and beside the button or counter that adds it the
 * price of what is added at once. All else stands below.
 */
@Component({
  selector: 'corvenna-extra-card',
  imports: [AddedButtonComponent, RenderPricePipe],
  template: `
    <div class="offer">
      <div class="icon"><ng-content select="corvenna-icon" /></div>
      @if (picture(); as picture) {
        <img [src]="picture" alt="" width="96" height="96" />
      }
      <div class="text">
        <h3>{{ heading() }}</h3>
        <ng-content select="p" />
      </div>
    </div>
    <div class="terms">
      <p class="cost">
        <span class="price"> {{ comesOnTop() ? '+' : '' }}{{ price() | renderPrice }} </span>
        <span class="small quiet"> {{ per() }}</span>
      </p>
      @if (addText(); as text) {
        <corvenna-buttons-add-delete-added
          [isAdded]="isAdded()"
          [nameAddButton]="text"
          [name]="heading()"
          [additionalService]="additionalService()"
          (clickAddEvent)="add()"
          (clickDeleteEvent)="deleted.emit()"
        />
      }
      <ng-content select="app-counter" />
    </div>
    <ng-content />
  `,
  styleUrl: './extra-card.component.scss',
})
export class ExtraCardComponent {
  readonly picture = input<string>();
  readonly heading = input.required<string>();
  readonly price = input.required<number>();
  /** What the price is for: a journey, a day, a pet. */
  readonly per = input('');
  /** The price is added to another one. */
  readonly comesOnTop = input(false, { transform: booleanAttribute });

  /** On the button that adds it, for an extra without a counter. */
  readonly addText = input('');
  readonly isAdded = input(false);
  /** Only where units of a stored booking can't be taken out. */
  readonly additionalService = input<AdditionalService | null>(null);
  readonly added = output<void>();
  readonly deleted = output<void>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  /** How many it shall be is asked below the button, where the page's foot may hide it. */
  protected add(): void {
    this.added.emit();
    afterNextRender(() => void bringIntoSight(this.element), { injector: this.injector });
  }
}
