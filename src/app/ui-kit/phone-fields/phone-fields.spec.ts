import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormGroup } from '@angular/forms';
import { provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { getCountries, getExampleNumber } from 'libphonenumber-js/min';
import examples from 'libphonenumber-js/mobile/examples';
import { provideDevice } from '../../core/device/provide-device';
import { PhonePrefixList } from '../../core/reference/phone-prefixes';
import { phoneControls } from '../../core/validators/phone-validators';
import { PhoneFieldsComponent } from './phone-fields.component';

@Component({
  selector: 'app-form',
  imports: [PhoneFieldsComponent],
  template: `
    <app-phone-fields
      label="Phone"
      [prefix]="form.controls.prefix"
      [phone]="form.controls.phone"
      [messages]="{}"
    />
  `,
})
class FormComponent {
  readonly form = new FormGroup(phoneControls('34'));
}

describe('a phone number', () => {
  const open = async () => {
    TestBed.configureTestingModule({
      providers: [provideDevice(), provideTranslateService(), provideRouter([])],
    });
    const page = TestBed.createComponent(FormComponent);
    await page.whenStable();
    const { form } = page.componentInstance;
    const field: HTMLInputElement = page.nativeElement.querySelector('input');
    const enter = (text: string) => {
      field.value = text;
      field.dispatchEvent(new Event('input'));
    };
    const start = (prefix: string) => form.reset({ prefix, phone: '' });
    const result = () =>
      `${form.value.prefix} ${form.value.phone}${form.valid ? '' : ' (refused)'}`;
    return {
      ...{ page, form, field, result },
      paste(text: string, prefix: string) {
        start(prefix);
        enter(text);
        return result();
      },
      type(text: string, prefix: string) {
        start(prefix);
        for (const letter of text) enter(field.value + letter);
        return result();
      },
    };
  };

  it('of every country is taken as people write it, pasted and typed', async () => {
    const { paste, type } = await open();
    const wrong = getCountries().flatMap((country) => {
      const mobile = getExampleNumber(country, examples)!;
      const [number] = mobile.number.slice(1).split(';');
      const island = PhonePrefixList.find((one) => one.length > 3 && number.startsWith(one));
      const code = island ?? mobile.countryCallingCode;
      if (!PhonePrefixList.includes(code)) return [];
      const expected = `${code} ${number.slice(code.length)}`;
      const ways = [
        [mobile.formatNational(), code],
        [mobile.formatInternational(), code],
        [mobile.formatInternational(), '34'],
        [`00${number}`, '34'],
      ] as const;
      return ways.flatMap(([text, chosen]) =>
        [paste(text, chosen), type(text, chosen)]
          .filter((result) => result !== expected)
          .map((result) => `${country}: ${text} beside +${chosen} became ${result}`),
      );
    });
    expect(wrong).toEqual([]);
  });

  it.each([
    ['the last seven digits of an island', '234 5678', '1809', '1809 2345678'],
    ['all digits of another part of it', '829 234 5678', '1809', '1 8292345678'],
    ['a calling code without "+"', '34 612 345 678', '34', '34 612345678'],
    ['a zero after the code', '+44 (0)7400 123456', '34', '44 7400123456'],
    ['an island that has another code by now', '733 1234', '684', '1 6847331234'],
    ['no country before one is chosen', '622 123 456', '', ' 622 123 456 (refused)'],
    ["another country's number", '0664 1234567', '34', '34 0664 1234567 (refused)'],
    [
      'a country that is not in the list',
      '+243 812 345 678',
      '34',
      '34 +243 812 345 678 (refused)',
    ],
  ])('knows %s', async (_what, text, chosen, expected) => {
    const { paste } = await open();
    expect(paste(text, chosen)).toBe(expected);
  });

  it('is read again with a new calling code, but stays as it is stored', async () => {
    const { page, form, field, paste, result } = await open();
    paste('0664 1234567', '34');
    form.controls.prefix.setValue('43');
    await page.whenStable();
    expect(result()).toBe('43 6641234567');
    field.dispatchEvent(new Event('change'));
    expect(field.value).toBe('6641234567');

    form.reset({ prefix: '44', phone: '07400 123456' });
    await page.whenStable();
    expect(result()).toBe('44 07400 123456');
  });
});
