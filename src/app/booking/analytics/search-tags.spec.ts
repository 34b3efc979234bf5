import { TestBed } from '@angular/core/testing';
import { startCore } from '../../../testing/core';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { searchTags } from './search-tags';

it('the tags of a search know its route by name, accents or not', async () => {
  await startCore();
  const searches = TestBed.inject(NextTripPersService);
  searches.updateSearch({
    nextTrip: { from: 'Valencia', to: 'PALMA', bonusCode: 'N' },
    planning: { fechaIda: '28/02/2027', menores: '2', bebes: '1' },
  });
  expect(searchTags(searches.searchActual, true)).toMatchObject({
    event_funnel: 'funnel_search',
    rutacoded: 'VAL-PAL',
    ida: '28/02/2027',
    vuelta: null,
    adulto: 1,
    ninos: 2,
    bebes: 1,
    club_socio: true,
    vehiculo: false,
    bonificacion: false,
    ida_timestamp: Date.parse('2027-02-27T23:00Z') / 1000,
    vuelta_timestamp: undefined,
  });
});
