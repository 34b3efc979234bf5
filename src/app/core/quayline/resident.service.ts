import { Service } from '@angular/core';
import { endsWithMember } from '../member/ends-with-member';
import type { QuaylineCard } from './quayline-card';

/** The member's own card that proves their residence: further cards of theirs take it over. */
@Service()
export class ResidentService {
  private readonly card = endsWithMember<QuaylineCard | null>(null);

  getIsResidentSync(): QuaylineCard | null {
    return this.card.value;
  }

  setIsResident(card: QuaylineCard | null): void {
    this.card.next(card);
  }
}
