import { Component, computed, ElementRef, inject, input, output } from '@angular/core';
import { DateUtils } from '../../core/utilities/date-utils';
import { ignoreHastyTaps } from '../../core/utilities/hasty-taps';
import { StringUtils } from '../../core/utilities/string-utils';
import type { CalendarMonth } from './sailing-calendar';

/** One month: a button for each day with a crossing, the other days only to be read. */
@Component({
  selector: 'app-calendar-month',
  template: `
    <h2>{{ title() }}</h2>
    <div class="days" [style.--column]="month().column + 1">
      @for (day of month().days; track day.day) {
        @if (labels()[$index]; as label) {
          <button
            type="button"
            [id]="title() + $index"
            [attr.data-day]="day.day"
            [tabindex]="day.day === reached() ? 0 : -1"
            [class.route-alternative]="day.isAlternative"
            [class.chosen]="chosen().includes(day.day)"
            [attr.aria-label]="label"
            [attr.aria-disabled]="!day.isOffered"
            [attr.aria-pressed]="chosen().includes(day.day)"
            (click)="day.isOffered && pick(day.day)"
          >
            {{ day.number }}
          </button>
        } @else {
          <span aria-hidden="true" [id]="title() + $index">{{ day.number }}</span>
        }
      }
    </div>
  `,
  styleUrl: './calendar-month.component.scss',
  host: { class: 'shielded' },
})
export class CalendarMonthComponent {
  readonly month = input.required<CalendarMonth>();
  /** Each `YYYY-MM-DD`. */
  readonly chosen = input.required<readonly string[]>();
  /** The one day that the Tab key reaches. */
  readonly reached = input<string>();
  readonly language = input.required<string>();
  /** What is said of a day by way of another port. */
  readonly alternative = input.required<string>();
  readonly selectDate = output<string>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly title = computed(() =>
    StringUtils.toCapitalizeCase(this.write(this.month().start, 'MMMM YYYY')),
  );
  /** Of the buttons. A chosen day stays one, or the focus would be lost with it. */
  protected readonly labels = computed(() =>
    this.month().days.map(({ day, isOffered, isAlternative }) => {
      if (!isOffered && !this.chosen().includes(day)) return null;
      const label = this.write(day, 'dddd D MMMM');
      return isAlternative ? `${label}, ${this.alternative()}` : label;
    }),
  );

  protected pick(day: string): void {
    // After the way out the calendar asks for the way back: a double tap would choose the same day.
    ignoreHastyTaps(this.element);
    this.selectDate.emit(day);
  }

  private write(day: string, format: string): string | null {
    return DateUtils.toFormat(day, format, this.language());
  }
}
