import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { aSailing } from '../../../../testing/booking-samples';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { provideDevice } from '../../../core/device/provide-device';
import { CrossingCardComponent } from './crossing-card.component';

it.each([
  ['another port than the searched one', 'IBIZA', 'San Antonio', 'SAN', true],
  ['the searched port, accents aside', 'MALAGA', 'Málaga', 'MAL', false],
  ['the searched port, named in another language', 'Maó', 'Mahon', 'MAH', false],
  ['a port of the searched island', 'Mallorca', 'Alcudia', 'ALC', false],
])('a crossing to %s', async (_where, nameTo, puertoDestinoCompleto, puertoDestino, isMarked) => {
  TestBed.configureTestingModule({
    providers: [provideDevice(), provideTranslateService()],
  });
  TestBed.inject(NextTripPersService).updateNextTripPlanning({ puertoDestino: 'MAH' });
  const fixture = TestBed.createComponent(CrossingCardComponent);
  const planning = aSailing({ puertoDestino, puertoDestinoCompleto });
  const inputs = { planning, index: 0, nameFrom: planning.puertoOrigenCompleto, nameTo };
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  expect(fixture.nativeElement.textContent.includes('ACCOMMODATION.ALTERNATIVE')).toBe(isMarked);
});
