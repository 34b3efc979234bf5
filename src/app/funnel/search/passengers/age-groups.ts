import type { PassengerCounts } from '../../../booking/search/new-booking-search.service';

interface AgeGroup {
  readonly count: keyof PassengerCounts;
  /** Begins the identifiers of its buttons. */
  readonly id: string;
  /** Keys of the texts that name the group and its ages. */
  readonly name: string;
  readonly ages: string;
}

const ids: Record<keyof PassengerCounts, string> = {
  nAdults: 'adult',
  nChildren: 'child',
  nBabies: 'baby',
  nYoung: 'young',
  nOldsen: 'old',
};

const group = (count: keyof PassengerCounts, name: string, ages: string): AgeGroup => ({
  count,
  id: ids[count],
  name: `HOW_MANY_GO.${name}`,
  ages: `HOW_MANY_GO.${ages}`,
});

const ownGroups = [
  group('nAdults', 'TEXT_2', 'ADULT_TEXT'),
  group('nChildren', 'TEXT_4', 'TEXT_3'),
  group('nBabies', 'TEXT_6', 'TEXT_5'),
];

const partnerGroups = [
  group('nAdults', 'TEXT_2', 'ADULT_TEXT_VELDRUN'),
  group('nYoung', 'TEXT_YOUNG', 'TEXT_YOUNG_TEXT'),
  group('nOldsen', 'TEXT_OLD', 'TEXT_OLD_TEXT'),
  group('nChildren', 'TEXT_4', 'TEXT_3_VELDRUN'),
  group('nBabies', 'TEXT_6', 'TEXT_5_VELDRUN'),
];

/** Each operator tells its travellers apart by other ages. */
export const ageGroups = (isPartnerTrip: boolean): readonly AgeGroup[] =>
  isPartnerTrip ? partnerGroups : ownGroups;
