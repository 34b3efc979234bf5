import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { CalendarMonthComponent } from './calendar-month.component';
import { type CalendarMonth, dayByKey } from './sailing-calendar';

/**
 * The days on which a route sails. It opens at the first chosen one. For the Tab key they are one stop: that
 * day, or else the first one on sale. From there arrow keys lead to the others.
 */
@Component({
  selector: 'app-calendar',
  imports: [CalendarMonthComponent],
  template: `
    @for (month of months(); track month.start) {
      <app-calendar-month
        [month]="month"
        [chosen]="chosen()"
        [reached]="reached()"
        [language]="language()"
        [alternative]="alternative()"
        (selectDate)="selectDate.emit($event)"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 22px;
    }
  `,
  host: { '(focusin)': 'reached.set(dayOf($event))', '(keydown)': 'followKey($event)' },
})
export class CalendarComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly months = input.required<readonly CalendarMonth[]>();
  /** Each `YYYY-MM-DD`. */
  readonly chosen = input.required<readonly string[]>();
  readonly language = input.required<string>();
  /** What is said of a day by way of another port. */
  readonly alternative = input.required<string>();
  readonly selectDate = output<string>();

  private readonly days = computed(() => this.months().flatMap(({ days }) => days));
  protected readonly reached = linkedSignal(() => {
    const chosen = this.days().find(({ day }) => this.chosen().includes(day));
    return (chosen ?? this.days().find(({ isOffered }) => isOffered))?.day;
  });

  constructor() {
    afterNextRender(() => {
      const chosen = this.element.querySelector('[aria-pressed=true]');
      // An iPhone doesn't find a day whose month it hasn't drawn yet.
      for (const part of [chosen?.closest('app-calendar-month'), chosen]) {
        part?.scrollIntoView({ block: 'nearest', behavior: 'instant' });
      }
    });
  }

  protected dayOf({ target }: Event): string | undefined {
    return (target as HTMLElement).dataset['day'];
  }

  protected followKey(press: KeyboardEvent): void {
    const day = dayByKey(this.days(), this.dayOf(press), press.key);
    if (!day) return;
    press.preventDefault();
    this.element.querySelector<HTMLElement>(`[data-day="${day}"]`)?.focus();
  }
}
