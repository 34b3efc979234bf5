import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { dialogButton } from '../../../testing/dialog-button';
import { provideDevice } from '../../core/device/provide-device';
import { DateComponent } from './date.component';
import { FieldComponent } from './field.component';
import { LongestDirective } from './longest.directive';
import { SelectComponent } from './select.component';

@Component({
  selector: 'app-form',
  imports: [DateComponent, FieldComponent, LongestDirective, ReactiveFormsModule, SelectComponent],
  template: `
    <form [formGroup]="form">
      <app-field label="E-mail" [messages]="{ required: 'NO_MAIL', pattern: 'BAD_MAIL' }">
        <input formControlName="mail" />
      </app-field>
      <app-field label="Country" [messages]="{ required: 'NO_COUNTRY' }">
        <app-select formControlName="country" [options]="countries" />
      </app-field>
      <app-field label="Postcode">
        <input formControlName="postcode" [appLongest]="longest()" />
      </app-field>
      <app-field label="Birthday">
        <app-date formControlName="birthday" min="12/06/2011" max="11/06/2024" />
      </app-field>
    </form>
  `,
})
class FormComponent {
  readonly countries = [
    { value: 'ES', text: 'Spain' },
    { value: 'FR', text: 'France' },
  ];
  readonly longest = signal(5);
  readonly form = new FormGroup({
    mail: new FormControl('', [Validators.required, Validators.pattern(/^[a-z]+@[a-z]+$/)]),
    country: new FormControl('', Validators.required),
    postcode: new FormControl(''),
    birthday: new FormControl(''),
  });
}

describe('a field', () => {
  const open = async () => {
    TestBed.configureTestingModule({
      providers: [provideDevice(), provideTranslateService(), provideRouter([])],
    });
    const page = TestBed.createComponent(FormComponent);
    await page.whenStable();
    const element: HTMLElement = page.nativeElement;
    const tap = async (name: string) => {
      dialogButton(name)!.click();
      await page.whenStable();
    };
    const tapField = async (name: string) => {
      element.querySelector<HTMLElement>(`[aria-label^="${name}"]`)!.click();
      await page.whenStable();
    };
    const errors = () =>
      [...element.querySelectorAll('.field-error')].map((one) => one.textContent);
    return { page, form: page.componentInstance.form, element, tap, tapField, errors };
  };

  it('tells a wrong format at once, what is missing when it is left or the form refused', async () => {
    const { page, form, element, errors } = await open();
    expect(errors()).toEqual([]);
    const input = element.querySelector('input')!;
    input.value = 'A@b';
    input.dispatchEvent(new Event('input'));
    await page.whenStable();
    expect(errors()).toEqual(['BAD_MAIL']);
    expect(input.ariaInvalid).toBe('true');

    form.reset();
    await page.whenStable();
    expect(errors()).toEqual([]);
    form.markAllAsTouched();
    await page.whenStable();
    expect(errors()).toEqual(['NO_MAIL', 'NO_COUNTRY']);
  });

  it('refuses a text that is too long, and takes it whole once there is room', async () => {
    const { page, form, errors } = await open();
    form.controls.postcode.setValue('SW1A 1AA');
    await page.whenStable();
    expect(errors()).toEqual(['SIGNUP_NEXT.ERRORS.ERROR_3']);
    page.componentInstance.longest.set(10);
    await page.whenStable();
    expect([errors(), form.value.postcode]).toEqual([[], 'SW1A 1AA']);
  });

  it('takes a choice once it is accepted', async () => {
    const { page, form, tap, tapField, element } = await open();
    await tapField('Country');
    const france = [...document.querySelectorAll('label')].find(
      ({ textContent }) => textContent.trim() === 'France',
    );
    france!.click();
    await page.whenStable();
    expect(form.value.country).toBe('');
    await tap('ACCEPT');
    expect(form.value.country).toBe('FR');
    expect(element.textContent).toContain('France');
  });

  it('tells what it misses when its list was left without a choice, whichever way', async () => {
    const { page, tapField, errors } = await open();
    await tapField('Country');
    expect(errors()).toEqual([]);
    // Beside the box.
    document.querySelector<HTMLElement>('app-modal-white')!.click();
    await page.whenStable();
    expect(errors()).toEqual(['NO_COUNTRY']);
  });

  it('takes a day of the calendar in three taps, within its limits', async () => {
    const { form, tap, tapField } = await open();
    await tapField('Birthday');
    expect([dialogButton('2010'), dialogButton('2025')]).toEqual([undefined, undefined]);
    await tap('2011');
    expect(dialogButton('mayo')!.disabled).toBe(true);
    await tap('junio');
    expect(dialogButton('11 de junio')!.disabled).toBe(true);
    await tap('12 de junio');
    expect(form.value.birthday).toBe('12/06/2011');

    await tapField('Birthday');
    expect(dialogButton('12 de junio')!.ariaCurrent).toBe('date');
  });
});
