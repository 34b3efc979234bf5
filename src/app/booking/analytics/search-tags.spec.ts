/*
 * Runs a search through the real store and checks the tags made from it: names by port code,
 * counts as numbers, days as seconds.
 */
import { TestBed } from '@angular/core/testing';
import { startCore } from '../../../testing/core';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { searchTags } from './search-tags';

it('the tags of a search know its route by the codes of its ends, whatever they are called', async () => {
  await startCore();
  const searches = TestBed.inject(NextTripPersService);
  // The destination is called Eivissa here and Ibiza in the expected tags, which shows that the
  // code decides.
  searches.updateSearch({
    nextTrip: { from: 'Barcelona', to: 'Eivissa', bonusCode: 'N' },
    planning: {
      codigoOrigen: 'NBA',
      codigoDestino: 'NIB',
      fechaIda: '28/02/2027',
      menores: '2',
      bebes: '1',
    },
  });
  // Midnight on 28 February in company time is 23:00 UTC on the 27th, as winter time is one hour
  // ahead.
  expect(searchTags(searches.searchActual, true)).toMatchObject({
    event_funnel: 'funnel_search',
    origen: 'Barcelona',
    destino: 'Ibiza',
    rutacoded: 'BAR-IBZ',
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
