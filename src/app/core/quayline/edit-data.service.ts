import { Service } from '@angular/core';
import { endsWithMember } from '../member/ends-with-member';
import type { QuaylineCard } from './quayline-card';

/** Which card the pages of the card service are about: the one being changed, and the one to show first. */
@Service()
export class EditDataService {
  private readonly idCardQr = endsWithMember('');
  private readonly lastCardCreate = endsWithMember('');
  private readonly leftCard = endsWithMember<QuaylineCard | null>(null);

  /** The card whose page is open, to which the pages of payment methods lead back. */
  getIdCardQr(): string {
    return this.idCardQr.value;
  }

  setIdCardQr(id: string): void {
    this.idCardQr.next(id);
  }

  /** The card that the wallet shows first. */
  getLastCardCreate(): string {
    return this.lastCardCreate.value;
  }

  setLastCardCreate(id: string): void {
    this.lastCardCreate.next(id);
  }

  /** The card from whose page the member comes back to the list, also if it is deleted now. */
  getLeftCard(): QuaylineCard | null {
    return this.leftCard.value;
  }

  setLeftCard(card: QuaylineCard | null): void {
    this.leftCard.next(card);
  }
}
