/*
 * Checks the way from a club record into the form and back into a change. An old, untidy record
 * fills a form whose followers are running, as on the page; then single fields are edited and the
 * resulting change is compared as a whole. So a field that is sent without need fails a test just
 * as a missing one does.
 */
import { followMemberForm, changeOf, createMemberForm, fillMemberForm } from './member-form';
import type { LoyaltyMember } from '../../../core/club/loyalty-member';

const nationalities = [
  { customDimensionCd: 'ESP', customDimensionSd: 'ESPAÑA', data: { code: 'ES' } },
  { customDimensionCd: 'FRA', customDimensionSd: 'FRANCIA', data: { code: 'FR' } },
];

/** As the oldest records are: with what no form would take any more. */
const member = {
  ...{ firstname: ' ANA ', surname1: 'LI', surname2: '', gender: '0', birthdate: '' },
  ...{ emailVld: 'a.very.long.address@a.very.long.provider.example', doctype: 'D', docId: '1' },
  ...{ phone_country_code: '0034', phoneVld: '600100001', coms_whatsapp: 'false' },
  ...{ whatsapp_country_code: '+34', whatsapp_phone: '600100001' },
  ...{ nationality1: 'ATLANTIS', nationality2: 'FR', docexpiredate: '', large_family: '' },
  ...{ resident: '1', residence_municipality: '070407' },
} as LoyaltyMember;

function filledForm() {
  const form = createMemberForm();
  const following = followMemberForm(form).subscribe();
  // The followers must outlive this function, because the test goes on editing the form after it
  // returns.
  onTestFinished(() => following.unsubscribe());
  fillMemberForm(form, member, nationalities);
  return form;
}
type Field = keyof ReturnType<typeof createMemberForm>['controls'];

it('a member whose data are old can save, and nothing goes back but what they change', () => {
  const form = filledForm();
  expect(form.valid).toBe(true);
  // The record says ' ANA ', '0034' and 'FR', and has no expiry date, which counts as a permanent
  // document.
  expect(form.getRawValue()).toMatchObject({
    ...{ name: 'Ana', selectedCou: '34', secondNationality: 'FRA', permanentCheck: true },
  });
  // Empty although the form reads differently from the record: tidying up for display is not a
  // change by the member.
  expect(changeOf(form, member)).toEqual({});
});

it.each<[string, Partial<Record<Field, unknown>>, object]>([
  ['a name', { name: 'Joana ' }, { firstname: 'Joana' }],
  ['a place without municipalities', { home: '6' }, { resident: '6', residence_municipality: '' }],
  [
    'a document that runs out',
    { permanentCheck: false, expiryDateDocument: '30/12/2030' },
    { doctype: 'D', docId: '1', docexpiredate: '2030-12-30' },
  ],
  [
    'the consent to messages',
    { checkWhatsApp: true },
    {
      ...{ whatsapp_country_code: '+34', whatsapp_phone: '600100001', coms_whatsapp: true },
      confirmed_phone_date: null,
    },
  ],
  [
    'a phone, which is the one for WhatsApp too',
    { phoneNumber: '600100009' },
    {
      ...{ phone_country_code: '+34', phoneVld: '600100009', coms_whatsapp: false },
      ...{ whatsapp_country_code: '+34', whatsapp_phone: '600100009' },
      confirmed_phone_date: expect.any(String),
    },
  ],
])('changes %s', (_what, entries, change) => {
  // A fresh form for each case, since dirty flags left by another case would add to the change.
  const form = filledForm();
  for (const [name, value] of Object.entries(entries)) {
    // setValue alone does not make a control dirty, as typing does, and changeOf would then skip
    // the field.
    form.get(name)!.markAsDirty();
    form.get(name)!.setValue(value);
  }
  expect(form.valid).toBe(true);
  expect(changeOf(form, member)).toEqual(change);
});

it('changes nothing of what another phone has changed since the form was filled', () => {
  const form = filledForm();
  const number = { phone_country_code: '+33', phoneVld: '612345678' };
  // The form still holds 600100001, but nobody has touched it, so the newer number in the record
  // wins.
  expect(changeOf(form, { ...member, ...number })).toEqual({});
  // Consent given now goes with the number the record has by now, not with the one the form was
  // filled from.
  form.controls.checkWhatsApp.markAsDirty();
  expect(changeOf(form, { ...member, ...number })).toMatchObject({
    whatsapp_country_code: '+33',
    whatsapp_phone: '612345678',
  });
});
