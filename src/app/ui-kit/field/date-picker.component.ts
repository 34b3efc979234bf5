import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
} from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { currentLanguage } from '../../core/language/current-language';
import { DateUtils } from '../../core/utilities/date-utils';
import { DialogComponent } from '../dialog/dialog.component';
import { PickDialog } from './pick-dialog';

interface Choice {
  readonly text: string;
  readonly name?: string;
  readonly isOffered: boolean;
  readonly isChosen: boolean;
  readonly pick: () => void;
}

/** Year, month and day, one after the other: three taps, however long ago somebody was born. */
@Component({
  selector: 'app-date-picker',
  imports: [DialogComponent],
  templateUrl: './date-picker.component.html',
  styleUrl: './date-picker.component.scss',
})
export class DatePickerComponent extends PickDialog {
  readonly heading = input.required<string>();
  /** `DD/MM/YYYY`, as the answer is. */
  readonly min = input.required<string>();
  readonly max = input.required<string>();
  readonly chosen = input.required<string>();

  private readonly language = currentLanguage(inject(TranslateService));
  private readonly first = computed(() => sortable(this.min()));
  private readonly last = computed(() => sortable(this.max()));
  private readonly chosenDay = computed(() => sortable(this.chosen()));

  /** Empty until it is picked; a day that was chosen before opens its month. */
  protected readonly year = linkedSignal(() => {
    const [first, last, chosen] = [this.first(), this.last(), this.chosenDay()].map(yearOf);
    if (first === last) return first;
    return chosen >= first && chosen <= last ? chosen : '';
  });
  protected readonly month = linkedSignal(() => (this.year() ? monthOf(this.chosenDay()) : ''));

  protected readonly step = computed(() =>
    !this.year() ? 'years' : !this.month() ? 'months' : 'days',
  );
  protected readonly monthName = computed(() =>
    this.write(`${this.year()}-${this.month()}-01`, 'MMMM'),
  );
  protected readonly weekDays = Array.from({ length: 7 }, (_, index) =>
    this.write(`2024-01-0${index + 1}`, 'dd'),
  );
  /** Where the first day stands in a week from Monday. */
  protected readonly column = computed(
    () => ((new Date(`${this.year()}-${this.month()}-01T00:00Z`).getUTCDay() + 6) % 7) + 1,
  );

  protected readonly choices = computed<readonly Choice[]>(() => {
    if (this.step() === 'years') return this.years();
    return this.step() === 'months' ? this.months() : this.days();
  });

  constructor() {
    super();
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // What had the focus is gone with each step.
    afterRenderEffect(() => {
      this.step();
      const buttons = '.choices > button:not(:disabled)';
      const target = element.querySelector(`${buttons}.chosen`) ?? element.querySelector(buttons);
      (target as HTMLElement | null)?.focus();
    });
  }

  /** The latest years of the past come first, the next years of the future. */
  private years(): readonly Choice[] {
    const [first, last] = [this.first(), this.last()].map((day) => Number(yearOf(day)));
    const years = Array.from({ length: last - first + 1 }, (_, index) => String(first + index));
    if (last <= Number(DateUtils.today('YYYY'))) years.reverse();
    return years.map((year) => ({
      text: year,
      isOffered: true,
      isChosen: year === yearOf(this.chosenDay()),
      pick: () => {
        this.year.set(year);
        this.month.set('');
      },
    }));
  }

  private months(): readonly Choice[] {
    return numbers(12).map((month) => {
      const start = `${this.year()}-${month}`;
      return {
        text: this.write(`${start}-01`, 'MMM'),
        name: this.write(`${start}-01`, 'MMMM'),
        isOffered: start >= this.first().slice(0, 7) && start <= this.last().slice(0, 7),
        isChosen: this.chosenDay().startsWith(start),
        pick: () => this.month.set(month),
      };
    });
  }

  private days(): readonly Choice[] {
    const [year, month] = [this.year(), this.month()];
    const length = new Date(Date.UTC(Number(year), Number(month), 0)).getUTCDate();
    return numbers(length).map((number) => {
      const day = `${year}-${month}-${number}`;
      return {
        text: String(Number(number)),
        name: DateUtils.longDate(day, this.language) ?? '',
        isOffered: day >= this.first() && day <= this.last(),
        isChosen: day === this.chosenDay(),
        pick: () => this.close(`${number}/${month}/${year}`),
      };
    });
  }

  private write(day: string, format: string): string {
    return DateUtils.toFormat(day, format, this.language) ?? '';
  }
}

const sortable = (day: string) => DateUtils.parseDateAltaFormat(day) ?? '';
const yearOf = (day: string) => day.slice(0, 4);
const monthOf = (day: string) => day.slice(5, 7);

/** "01", "02", … */
const numbers = (count: number) =>
  Array.from({ length: count }, (_, index) => String(index + 1).padStart(2, '0'));
