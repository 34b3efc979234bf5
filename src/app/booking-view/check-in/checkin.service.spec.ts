import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../../sandbox/bookings/bookings.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { CheckinService } from './checkin.service';

const modal = 'the state of each leg';

describe('a button to boarding passes', () => {
  it.each<[string, Partial<CheckinStatus> | null, string]>([
    ['the way out can be checked in', { checkinTripAvailableIda: true }, '/checkin/summary'],
    ['it opens later', { checkinTripValidIda: true }, modal],
    [
      'one way is done',
      { checkinCompletedIda: true, checkinTripAvailableVta: true, hasReturn: true },
      modal,
    ],
    ['it is done elsewhere', { checkinTripAvailableIda: true, checkinExcluded: true }, modal],
    ['a way back is done that there is not', { checkinCompletedVta: true }, '/boarding-card'],
    ['there is no online check-in', {}, '/boarding-card'],
    ['nobody knows', null, '/boarding-card'],
  ])('leads on when %s', async (_when, status, expected) => {
    const opened: string[] = [];
    await startCore(
      provideTranslateService(),
      { provide: NavController, useValue: { navigateRoot: (url: string) => opened.push(url) } },
      {
        provide: ModalService,
        useValue: { show: () => ({ subscribe: () => opened.push(modal) }) },
      },
    );
    TestBed.inject(CheckinService).boardingCardsOptionClick({
      reservationId: 'CV1',
      status: status as CheckinStatus | null,
    });
    expect(opened).toEqual([expected]);
  });
});

it('a check-in says where and when it leads, also where only its booking tells', async () => {
  const { world } = startSandbox();
  await startCore(provideTranslateService());
  const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 40 });
  const ask = () => firstValueFrom(TestBed.inject(CheckinService).getCheckinStatus(locator));
  const { idaRoute } = await ask();
  world.switches.isLeastKind = true;
  // Without texts, ports are called by the names of theirs.
  expect((await ask()).idaRoute).toEqual({
    ...idaRoute,
    ...{ departure: expect.any(String), destination: expect.any(String) },
  });
});
