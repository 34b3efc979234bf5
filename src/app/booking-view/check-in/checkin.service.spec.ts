import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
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
  ])('leads on when %s', (_when, status, expected) => {
    const opened: string[] = [];
    TestBed.configureTestingModule({
      providers: [
        { provide: NavController, useValue: { navigateRoot: (url: string) => opened.push(url) } },
        {
          provide: ModalService,
          useValue: { show: () => ({ subscribe: () => opened.push(modal) }) },
        },
      ],
    });
    TestBed.inject(CheckinService).boardingCardsOptionClick({
      reservationId: 'CV1',
      status: status as CheckinStatus | null,
    });
    expect(opened).toEqual([expected]);
  });
});
