import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { startWith, switchMap } from 'rxjs';
import { PhoneNumberLength, PhonePrefixList } from '../../core/reference/phone-prefixes';
import { FieldComponent } from '../field/field.component';
import type { FieldMessages } from '../field/field-state';
import { SelectComponent } from '../field/select.component';
import { type Tidy, TidyTextDirective } from '../tidy-text/tidy-text.directive';

/** Within these countries numbers are written with a zero before them, which calls from abroad leave out. */
const withZero = ['33', '212', '44', '49', '213', '31', '32', '41'];

/** A phone number beside its calling code; see `phoneValidator`. */
@Component({
  selector: 'app-phone-fields',
  imports: [FieldComponent, ReactiveFormsModule, SelectComponent, TidyTextDirective, TranslatePipe],
  template: `
    <app-field
      [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_20' | translate"
      [messages]="{ required: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_7' }"
    >
      <app-select
        placeholder="+34"
        [formControl]="prefix()"
        [selectId]="prefixId()"
        [options]="prefixes"
      />
    </app-field>
    <app-field [label]="label()" [messages]="messages()">
      <input
        type="tel"
        autocomplete="tel-national"
        [formControl]="phone()"
        [attr.id]="phoneId()"
        [corvennaTidy]="tidy()"
      />
    </app-field>
  `,
  styles: `
    :host(.field-pair) {
      grid-template-columns: minmax(0, 2fr) minmax(0, 3fr);
    }
  `,
  host: { class: 'field-pair' },
})
export class PhoneFieldsComponent {
  private readonly translate = inject(TranslateService);

  readonly prefix = input.required<FormControl<string>>();
  readonly phone = input.required<FormControl<string>>();
  readonly label = input.required<string>();
  /** Of the number. */
  readonly messages = input.required<FieldMessages>();
  readonly prefixId = input<string>();
  readonly phoneId = input<string>();

  protected readonly prefixes = PhonePrefixList.map((value) => ({
    value,
    text: ` +${value} - ${this.translate.instant(`PREFIXES.${value}`)}`,
    short: `+${value}`,
  }));

  private readonly code = toSignal(
    toObservable(this.prefix).pipe(
      switchMap((control) => control.valueChanges.pipe(startWith(control.value))),
    ),
  );
  /** Numbers are often pasted with blanks, and with their calling code. */
  protected readonly tidy = computed<Tidy>(() => {
    const code = this.code() ?? '';
    const callingCode = new RegExp(`^\\s*(\\+|00)\\s*${code}`);
    const zero = withZero.includes(code) ? /^0/ : '';
    // A number may be typed before its calling code is chosen.
    const length = PhoneNumberLength[code] ?? 11;
    return (text) =>
      text.replace(callingCode, '').replace(/\D/g, '').replace(zero, '').slice(0, length);
  });

  constructor() {
    // The same number may be right in one country and wrong in another.
    effect(() => {
      this.code();
      untracked(() => this.phone().updateValueAndValidity());
    });
  }
}
