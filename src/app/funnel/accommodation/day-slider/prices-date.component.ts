import {
  afterRenderEffect,
  Component,
  ElementRef,
  inject,
  input,
  type OnInit,
  output,
} from '@angular/core';
import type { PlanningDay } from '../../../booking/planning/planning-day';
import { DayTileComponent } from './day-tile.component';

/** A day of one leg, with its lowest price. */
export interface PriceDay extends Pick<PlanningDay, 'date' | 'price'> {
  /** The crossings of this day are shown. */
  readonly selected: boolean;
}

/** The days around the searched one, which is the fourth. */
@Component({
  selector: 'app-booking-prices-date',
  imports: [DayTileComponent],
  template: `
    @for (day of dataPricesDate(); track day.date) {
      <app-booking-item-slide-1
        [date]="day.date"
        [price]="day.price"
        [selected]="day.selected"
        (chosen)="selectedDay.emit(day)"
      />
    }
  `,
  styleUrl: './prices-date.component.scss',
})
export class PricesDateComponent implements OnInit {
  private readonly strip = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly dataPricesDate = input.required<readonly PriceDay[]>();
  /** The page is to show this day. A new slider starts with the searched one. */
  readonly selectedDay = output<PriceDay>();

  constructor() {
    // A new slider stands at its day; later the strip moves there.
    let behavior: ScrollBehavior = 'instant';
    afterRenderEffect(() => {
      const tile = this.strip.children[this.dataPricesDate().findIndex((day) => day.selected)];
      if (!(tile instanceof HTMLElement)) return;
      // Not into view: that would move the page too.
      const left = tile.offsetLeft - (this.strip.clientWidth - tile.clientWidth) / 2;
      this.strip.scrollTo({ left, behavior });
      behavior = 'auto';
    });
  }

  ngOnInit(): void {
    const searched = this.dataPricesDate().slice(0, 4).at(-1);
    if (searched) this.selectedDay.emit(searched);
  }
}
