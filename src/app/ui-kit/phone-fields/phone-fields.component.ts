import { Component, effect, inject, input, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { startWith, switchMap } from 'rxjs';
import { PhonePrefixList } from '../../core/reference/phone-prefixes';
import { readPhone } from '../../core/validators/phone-validators';
import { FieldComponent } from '../field/field.component';
import type { FieldMessages } from '../field/field-state';
import { SelectComponent } from '../field/select.component';

/**
 * A phone number beside its calling code, see `phoneValidator`. It is written as people like; its
 * control holds what follows the code, and a code that comes with the number is chosen in the list.
 */
@Component({
  selector: 'app-phone-fields',
  imports: [FieldComponent, ReactiveFormsModule, SelectComponent, TranslatePipe],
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
        #number
        type="tel"
        autocomplete="tel"
        [formControl]="phone()"
        [attr.id]="phoneId()"
        (input)="read(number.value)"
        (change)="phone().setValue(phone().value)"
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

  constructor() {
    // The same number may be right in one country and wrong in another.
    effect(() => {
      this.code();
      untracked(() => {
        const phone = this.phone();
        // What the company has stored stays as it is until somebody changes it.
        if (this.prefix().dirty || phone.dirty) this.read(phone.value);
        else phone.updateValueAndValidity();
      });
    });
  }

  protected read(text: string): void {
    const [prefix, phone] = [this.prefix(), this.phone()];
    const number = readPhone(text, prefix.value);
    if (number && number.prefix !== prefix.value) {
      // Before the number, which some forms empty with each new code.
      prefix.setValue(number.prefix);
      phone.setValue(number.phone);
    } else {
      // Nothing changes under the fingers of who is still typing.
      phone.setValue(number?.phone ?? text, { emitModelToViewChange: false });
    }
  }
}
