/*
 * Plays somebody making a card of one of three kinds while somebody else may remove it. The ids
 * known when the story begins tell new cards from old ones, and the list at the start, the removal
 * and the check all go by them. What they saw at the start decides whether a try saves at all.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { removeCards } from '../../../sandbox/quayline/cards.ts';
import { CardSaveService, type NewCard } from '../../app/club-view/cards/card-save.service';
import { NEVER } from '../../app/club-view/cards/card-records';
import type { QuaylineCard } from '../../app/core/quayline/quayline-card';
import { UserCardsService } from '../../app/core/quayline/user-cards.service';
import { signIn } from '../members';
import { leaveToChance } from './chance';

const biel = {
  ...{ name: 'BIEL', firstSurname: 'FERRER', secondSurname: 'PONS', gender: 'H' },
  ...{ personalDocumentType: 'DNI', personalDocumentNumber: '34567890V', nationality: 'ES' },
  ...{ birthday: '05/03/2018', expirationDocumentDate: NEVER, location: 'IB' },
};
const ibiza = { vehicleType: 'T1', mark: 'SEAT', model: 'IBIZA', carLicense: '1234ABC' };
const card: NewCard = { alias: 'New' };

leaveToChance({
  name: 'cards',
  ways: [['for a child', 'for a vehicle', 'of their own']],
  others: ['removes it'],
  requests: 7,

  begin(phone, way) {
    const { cards } = phone.world.quayline;
    // Taken once for the whole story, so a card made by a try whose answer got lost still counts
    // as new after a restart.
    const before = new Set(cards.map(({ quaylineId }) => quaylineId));
    const isNew = ({ quaylineId }: Pick<QuaylineCard, 'quaylineId'>) => !before.has(quaylineId);
    let isSeen = false;
    let isRemoved = false;
    return {
      others: {
        'removes it': () => {
          // Noted before the removal, as afterwards the card can't be found. Where there is no new
          // card yet, it stays false, and the check goes on asking for one.
          isRemoved ||= cards.some(isNew);
          removeCards(phone.world, isNew);
        },
      },
      async start() {
        await phone.start();
        await phone.until(signIn());
        // Nobody makes a card that they see.
        const list = TestBed.inject(UserCardsService).getListCardData();
        // Set anew at each start. A list that doesn't arrive counts as not seen, so they try
        // again.
        isSeen = (await phone.until(firstValueFrom(list)))?.some(isNew) === true;
      },
      async tries() {
        const saves = TestBed.inject(CardSaveService);
        const saved$ = {
          'for a child': () => saves.saveMinorCard(biel, card),
          'for a vehicle': () => saves.saveVehicleCard(ibiza, card),
          'of their own': () => saves.saveFurtherCard(card),
        }[way]!();
        // Whoever has seen the card is done without subscribing to another save. An undefined
        // result means that they were told nothing.
        return isSeen || (await phone.until(firstValueFrom(saved$))) !== undefined;
      },
      check(isDone) {
        const made = cards.filter(isNew).length;
        // Holds even if they weren't told that it is done: a lost answer and a second save would
        // leave two.
        if (made > 1) throw new Error('made twice');
        if (isDone && !made && !isRemoved) throw new Error('told done: nothing is there');
      },
    };
  },
});
