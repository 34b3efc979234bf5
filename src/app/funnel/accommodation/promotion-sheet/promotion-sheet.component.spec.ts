import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { dialogButton } from '../../../../testing/dialog-button';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { provideDevice } from '../../../core/device/provide-device';
import { PromotionSheetComponent } from './promotion-sheet.component';

/** The first sheet of a run loads the kit's animations. */
const patience = { timeout: 4000 };

describe('the sheet of a promotion code that finds nothing', () => {
  let events: string[];

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideDevice(), provideIonicAngular(), provideTranslateService()],
    });
    TestBed.inject(NextTripPersService).updateNextTripPlanning({
      promoCode: 'VER1',
      promoCodeValue: 'VERANO',
    });
    const fixture = TestBed.createComponent(PromotionSheetComponent);
    const sheet = fixture.componentInstance;
    events = [];
    sheet.newItemEvent.subscribe((isOpen) => {
      events.push(isOpen ? 'opened' : 'closed');
      fixture.componentRef.setInput('isOpen', isOpen);
    });
    sheet.updateSearchEvent.subscribe(() => events.push('search changed'));
    sheet.continueWithOutPromEvent.subscribe(() => events.push('searched again'));
    fixture.componentRef.setInput('isOpen', true);
  });

  // The kit has moved it out of the component.
  afterEach(() => document.querySelector('ion-modal')?.remove());

  it.each([
    ['closes', 'COMMON.BUTTONS.CLOSE', ['closed'], 'VERANO'],
    ['leads to the search', 'BUTTON_1', ['closed', 'search changed'], 'VERANO'],
    ['drops the code', 'TEXTS.TEXT_3', ['closed', 'searched again'], ''],
  ])('%s', async (_behaviour, button, expected, code) => {
    (await vi.waitUntil(() => dialogButton(button), patience)).click();
    await vi.waitFor(() => expect(events).toEqual(expected), patience);
    expect(TestBed.inject(NextTripPersService).nextTripPlanningActual.promoCodeValue).toBe(code);
  });
});
