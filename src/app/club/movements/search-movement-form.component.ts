/*
 * Lets the member choose a ready-made period or two dates of their own, and turns the choice into
 * days. The form's values flow through one signal into days, which both the submit handler here
 * and the button of the surrounding dialog go by. The date fields exist only while the
 * personalized period is chosen. Submitting emits the days, and the parent does the searching.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  inject,
  output,
  viewChild,
} from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { DateUtils } from '../../core/utilities/date-utils';
import { entriesOf } from '../../core/utilities/form-utils';
import { DateComponent } from '../../ui-kit/field/date.component';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { RadioListComponent } from '../../ui-kit/radio-list/radio-list.component';
import { type Days, daysFrom, daysOf, MovementPeriod, yearAgo } from './movement-period';

/** Of which days movements are looked for. The button that sends it stands at the foot of the dialog. */
@Component({
  selector: 'app-search-movement-form',
  imports: [DateComponent, FieldComponent, RadioListComponent, ReactiveFormsModule, TranslatePipe],
  template: `
    <form id="movement-period" class="card group" [formGroup]="form" (ngSubmit)="search()">
      <h3>{{ texts + 'DATE' | translate }}</h3>
      <corvenna-radio-list
        [label]="texts + 'DATE' | translate"
        [options]="periods"
        [value]="chosen().time"
        (valueChange)="form.controls.time.setValue($event)"
      />
      @if (isPersonalized()) {
        <div #dates class="field-pair">
          <app-field [label]="texts + 'FROM' | translate" [messages]="messages">
            <app-date formControlName="dateFrom" dateId="date-from" [min]="min" [max]="max" />
          </app-field>
          <app-field [label]="texts + 'TO' | translate" [messages]="messages">
            <app-date formControlName="dateTo" dateId="date-to" [min]="min" [max]="max" />
          </app-field>
        </div>
      }
    </form>
  `,
  styles: `
    .field-pair {
      scroll-margin-block-end: 16px;
    }
  `,
})
export class SearchMovementFormComponent {
  readonly searched = output<Days>();

  protected readonly texts = 'POINTS_MOVEMENT.FORM.';
  protected readonly messages = { required: this.texts + 'DATE_REQUIRED' };
  /**
   * The values are what daysOf accepts, except personalized, whose days come from the two date
   * fields.
   */
  protected readonly periods = [
    { value: MovementPeriod.thisMonth, text: this.texts + 'THIS_MONTH' },
    { value: MovementPeriod.last6, text: this.texts + 'LAST_6' },
    { value: MovementPeriod.last12, text: this.texts + 'LAST_12' },
    { value: MovementPeriod.thisYear, text: this.texts + 'THIS_YEAR' },
    { value: MovementPeriod.allDates, text: this.texts + 'ALL' },
    { value: MovementPeriod.personalized, text: this.texts + 'CUSTOM' },
  ];
  /**
   * Both limits are taken once, when the form is created, and hold for both date fields.
   */
  protected readonly max = DateUtils.today();
  protected readonly min = yearAgo();

  /**
   * With a ready-made period the two dates stay empty, so the group as a whole remains invalid.
   * That is why sending depends on days and not on the form's validity.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    time: ['' as MovementPeriod | '', Validators.required],
    dateFrom: ['', Validators.required],
    dateTo: ['', Validators.required],
  });
  protected readonly chosen = entriesOf(this.form);
  protected readonly isPersonalized = computed(
    () => this.chosen().time === MovementPeriod.personalized,
  );
  /**
   * Undefined until the personalized period puts the date fields into the view.
   */
  private readonly dates = viewChild<ElementRef<HTMLElement>>('dates');

  /** Undefined while anything is missing. */
  readonly days = computed<Days | undefined>(() => {
    const { time, dateFrom, dateTo } = this.chosen();
    // An empty time means that nothing is chosen yet. On 31 March 2027, last6 gives 2026-09-30 to
    // 2027-03-31, whatever the date fields still hold from an earlier choice.
    if (!this.isPersonalized()) return time ? daysOf(time) : undefined;
    return dateFrom && dateTo ? daysFrom(dateFrom, dateTo) : undefined;
  });

  constructor() {
    // On a small phone they would come up below the edge.
    afterRenderEffect(() => this.dates()?.nativeElement.scrollIntoView({ block: 'nearest' }));
  }

  protected search(): void {
    // A submit can come from the form itself and not just from the dialog's button, so missing
    // days are checked here again.
    const days = this.days();
    if (days) this.searched.emit(days);
  }
}
