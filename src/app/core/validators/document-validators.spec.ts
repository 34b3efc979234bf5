/*
 * Checks the document validators alone, on controls without a form, and then within travellers'
 * forms, where they read neighbouring fields. There a write to one field doesn't check its
 * siblings again, so the tests first subscribe to revalidateWith and then write, and the errors
 * change at once.
 */
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { DocumentValidators, revalidateWith } from './document-validators';

// Of these four, only documentIdValidator lets empty text pass, which leaves it to a required
// rule. Its 22 letters are one more than a foreign number may have.
it.each<[keyof typeof DocumentValidators, string, string[], string[]]>([
  [
    'nifValidator',
    'documentError',
    ['12345678Z', '12345678z', 'X1234567L'],
    ['12345678A', '', 'X123'],
  ],
  [
    'cifValidator',
    'documentError',
    ['A58818501', 'a58818501', 'Q2826000H', 'B05050000'],
    ['A58818502', 'A5881850B', 'A5B818501', ''],
  ],
  ['nifOrCifValidator', 'documentError', ['12345678Z', 'A58818501'], ['AB12345', '']],
  [
    'documentIdValidator',
    'dniError',
    ['', '12345678Z', 'AB12345'],
    ['12345678A', 'X123', 'A'.repeat(22)],
  ],
])('%s tells good numbers from bad ones', (name, key, good, bad) => {
  const validator = DocumentValidators[name];
  expect(good.filter((text) => validator(new FormControl(text)))).toEqual([]);
  expect(bad.filter((text) => !validator(new FormControl(text))?.[key])).toEqual([]);
});

function aTraveller(document: string, documentId: string) {
  return new FormGroup({
    document: new FormControl(document),
    documentId: new FormControl(documentId, [
      DocumentValidators.dniValidator,
      DocumentValidators.uniqueDocumentValidator,
    ]),
    nationality: new FormControl('FR'),
    secondLastName: new FormControl('', DocumentValidators.secondSurnameValidator),
  });
}

describe('the documents of travellers', () => {
  it('are checked again when the kind of document changes', () => {
    // With P the wrong letter goes unnoticed; with D the same number is checked as a Spanish one
    // and fails.
    const { controls } = aTraveller('P', '12345678A');
    revalidateWith(controls.documentId, [controls.document]).subscribe();
    expect(controls.documentId.errors).toBeNull();
    controls.document.setValue('D');
    expect(controls.documentId.errors).toEqual({ dniError: true });
  });

  it('must differ, whichever of them was typed last', () => {
    // Numbers are compared in capitals, so 12345678z and 12345678Z are the same, and the empty
    // ones don't count as repeats.
    const travellers = new FormArray([
      aTraveller('D', '12345678z'),
      aTraveller('P', ''),
      aTraveller('P', ''),
    ]);
    const [first, second] = travellers.controls.map(({ controls }) => controls.documentId);
    // The two watch each other without going round in circles, since a new check with an unchanged
    // value isn't passed on.
    revalidateWith(first, [second]).subscribe();
    revalidateWith(second, [first]).subscribe();

    second.setValue('12345678Z');
    expect([first.errors, second.errors]).toEqual([{ dniRepe: true }, { dniRepe: true }]);
    first.setValue('X1234567L');
    expect([first.errors, second.errors]).toEqual([null, null]);
  });

  it('come with a second surname for a Spaniard', () => {
    const { nationality, secondLastName } = aTraveller('D', '').controls;
    revalidateWith(secondLastName, [nationality]).subscribe();
    nationality.setValue('ES');
    expect(secondLastName.errors).toEqual({ requiredLSN: true });
  });
});
