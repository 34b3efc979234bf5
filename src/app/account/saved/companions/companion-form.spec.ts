/*
 * Checks the form of a new companion without a component: the rules that tie its controls together
 * and the record that comes out. Each test starts from a valid adult on the peninsula, changes
 * some controls and looks at the validity or the record. The rules work only while subscribed, so
 * the subscription is made before the first value and ended after each test.
 */
import type { Subscription } from 'rxjs';
import { companionRecord, createCompanionForm, followCompanionForm } from './companion-form';

describe('a new companion', () => {
  let form: ReturnType<typeof createCompanionForm>;
  let following: Subscription;

  beforeEach(() => {
    form = createCompanionForm();
    following = followCompanionForm(form, false).subscribe();
    // The space after the name is there to be trimmed, and the date is day first: 07/03/2020 has
    // to come out as 2020-03-07 and not as the third of July.
    form.patchValue({ sex: '2', name: 'Li ', lastName: 'O', birthDate: '07/03/2020' });
    form.patchValue({ home: '6', documentId: '12345678Z', documentExpiration: '30/12/2030' });
  });
  afterEach(() => following.unsubscribe());

  it('goes to the club with days and flags as it knows them', () => {
    expect(form.valid).toBe(true);
    expect(companionRecord(form)).toMatchObject({
      firstname: 'Li',
      birthdate: '2020-03-07',
      docexpiredate: '2030-12-30',
      resident: 6,
      isresident: false,
      resident_document: null,
      large_family: false,
      large_family_type: false,
    });
  });

  it('without a document has neither number nor expiry', () => {
    // Number and expiry are emptied and disabled, so they no longer hold the form back.
    form.controls.document.setValue('MB');
    expect(form.valid).toBe(true);
    expect(companionRecord(form)).toMatchObject({ docId: '', docexpiredate: '1940-01-01' });
    // Another type enables both again, but they are still empty, and required makes the form
    // invalid.
    form.controls.document.setValue('P');
    expect(form.valid).toBe(false);
  });

  it('of a large family tells of which kind', () => {
    form.controls.largeFamily.setValue('true');
    expect(form.valid).toBe(false);
    form.controls.largeFamilyTitle.setValue('1');
    expect(form.valid).toBe(true);
    expect(companionRecord(form)).toMatchObject({ large_family: true, large_family_type: '1' });
  });

  it('has a discount to prove on the islands, and none on the peninsula', () => {
    form.controls.home.setValue('1');
    // Set after the home, because enabling isResident first emits its old 'false', which clears
    // both fields.
    form.patchValue({ location: '070407', residentNumber: '3' });
    expect(companionRecord(form)).toMatchObject({ isresident: true, localty: '070407' });
    form.controls.home.setValue('6');
    expect(companionRecord(form)).toMatchObject({
      isresident: false,
      localty: '',
      resident_document: null,
    });
  });
});
