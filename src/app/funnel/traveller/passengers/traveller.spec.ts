import { signal } from '@angular/core';
import { createDefaultReservation } from '../../../booking/reservation/default-reservation';
import type { PlanningRequest } from '../../../booking/search/planning-request';
import { residentBoxes } from '../residence/resident-box';
import type { PassengerField } from './passenger-fields';
import { type PassengerTrip, passengerTripOf } from './passenger-trip';
import { newPassenger, type PassengerValues } from './passenger-values';
import { Traveller } from './traveller';

type Route = readonly [from: string, to: string];

/** On the 10th of June 2027. */
function aTrip(
  [codigoOrigen, codigoDestino]: Route,
  search: Partial<PlanningRequest> = {},
  isChange = false,
): PassengerTrip {
  const { ida, ...reservation } = createDefaultReservation();
  const ports = { originPort: codigoOrigen, destinationPort: codigoDestino };
  const planning = { bonus: 'N', residencia: 'P', numVehiculos: 0, codigoOrigen, codigoDestino };
  return passengerTripOf(
    { ...planning, ...search } as PlanningRequest,
    { ...reservation, ida: { ...ida, ...ports, departureDate: '10/06/2027' } },
    isChange,
  );
}

/** As it stands when its form is drawn. */
function traveller(trip: PassengerTrip, values: Partial<PassengerValues> = {}, index = 0) {
  const made = new Traveller(index, 'A', signal(trip), { ...newPassenger, ...values });
  made.keepInOrder();
  return made;
}

describe('a traveller is asked', () => {
  const always = 'sex name';
  const identity = 'lastName secondLastName nationality document documentId birthDate';
  const contact = 'email prefix phone';

  it.each<[string, PassengerTrip, string]>([
    ['little on foot to Formentera', aTrip(['NIB', 'NFO']), contact],
    ['all with a car there', aTrip(['NIB', 'NFO'], { numVehiculos: 1 }), `${identity} ${contact}`],
    [
      'where they live as a resident',
      aTrip(['NIB', 'NFO'], { residencia: 'E' }),
      `${identity} ${contact} location supportingDocument`,
    ],
    [
      'until when a document is valid on the way to Nador',
      aTrip(['ALM', 'NAD']),
      `${identity} ${contact} documentExpiration`,
    ],
    [
      'for the cards of a large military family',
      aTrip(['DEN', 'NIB'], { bonus: '2' }),
      `${identity} ${contact} largeFamilyTitle tim`,
    ],
    ['for no contact in a stored booking', aTrip(['DEN', 'NIB'], {}, true), identity],
  ])('%s', (_what, trip, expected) => {
    const { form } = traveller(trip, { nationality: 'ES', prefix: '', document: '' });
    // Kinds of document choose themselves.
    const wrong = Object.entries(form.controls).filter(([, control]) => control.invalid);
    const asked = `${always} ${expected}`.split(' ') as PassengerField[];
    expect(wrong.map(([field]) => field).sort()).toEqual(
      asked.filter((field) => !['nationality', 'document'].includes(field)).sort(),
    );
  });
});

describe('the document of a traveller', () => {
  it('has no number for a minor without one, until another kind is chosen', () => {
    const minor = new Traveller(1, 'M', signal(aTrip(['DEN', 'NIB'])), newPassenger);
    const { document, documentId } = minor.form.controls;
    documentId.setValue('12345678Z');
    document.setValue('MB');
    minor.keepInOrder();
    expect([documentId.value, documentId.disabled]).toEqual(['', true]);
    document.setValue('T');
    minor.keepInOrder();
    expect([documentId.disabled, documentId.errors]).toEqual([false, { required: true }]);
  });

  it('follows the residence and the nationality', () => {
    const trip = signal(aTrip(['DEN', 'NIB']));
    const { form, documentTypes } = new Traveller(0, 'A', trip, { ...newPassenger, document: 'P' });
    expect(form.value.document).toBe('P');
    trip.set(aTrip(['DEN', 'NIB'], { residencia: 'R' }));
    expect(documentTypes()).toEqual(['D']);
    form.controls.nationality.setValue('FR');
    expect(documentTypes()).toEqual(['T']);
    // The partner operator's residents live on other islands.
    trip.set(aTrip(['HUV', 'LPA'], { residencia: 'R' }));
    expect(documentTypes()).toEqual(['T', 'I', 'P']);
  });

  it('is pasted with all that people write into a number', () => {
    const { form, tidyDocument } = traveller(aTrip(['DEN', 'NIB']));
    expect(tidyDocument()(' 12.345.678 - z')).toBe('12345678Z');
    form.controls.document.setValue('P');
    expect(tidyDocument()('ab 12-34.5')).toBe('AB12-345');
  });
});

it('a birthday has to belong to the kind of traveller', () => {
  const { form } = traveller(aTrip(['DEN', 'NIB']), { birthDate: '12/06/2013' });
  expect(form.controls.birthDate.errors).toEqual({ otherAge: true });
  form.controls.birthDate.setValue('11/06/2013');
  expect(form.controls.birthDate.valid).toBe(true);
});

it('whoever has to renew their passport before the way back from Morocco is warned, and can pay', () => {
  const trip = { ...aTrip(['ALM', 'NAD']), lastCrossing: '20/06/2027' };
  const ana = traveller(trip, { documentExpiration: '19/06/2027' });
  const { documentExpiration } = ana.form.controls;
  expect([ana.expiresEarly(), documentExpiration.valid]).toEqual([true, true]);
  documentExpiration.setValue('20/06/2027');
  expect(ana.expiresEarly()).toBe(false);
});

it.each<[string, Route, boolean, string]>([
  ['the islands', ['DEN', 'NIB'], false, 'resident'],
  ['Formentera', ['NIB', 'NFO'], false, 'resident resident-formentera resident-forme-extra'],
  ['Formentera, once it is booked', ['NIB', 'NFO'], true, ''],
  ['Ceuta', ['ALG', 'CEU'], false, 'resident-ceuta'],
  ['Melilla', ['MAL', 'MEL'], false, 'resident-melilla'],
  ['the Canary Islands', ['HUV', 'LPA'], false, 'resident-canarias'],
  ['Morocco', ['ALM', 'NAD'], false, ''],
])('residents travel cheaper to %s', (_where, route, isChange, ids) => {
  const boxes = residentBoxes(...route, aTrip(route, {}, isChange));
  expect(boxes.map(({ id }) => id).join(' ')).toBe(ids);
});
