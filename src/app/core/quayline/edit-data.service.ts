import { Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { endsWithMember } from '../member/ends-with-member';
import type { CardUserType } from './card-kinds';
import type { QuaylineCard } from './quayline-card';

/** Which card the pages of the card service are about: the one being changed, and the one to show first. */
@Service()
export class EditDataService {
  private readonly cardDataEdit = endsWithMember<QuaylineCard | null>(null);
  private readonly idCardQr = endsWithMember('');
  private readonly lastCardCreate = endsWithMember('');
  private readonly ownerCard = endsWithMember<CardUserType | null>(null);

  /** The card being changed. */
  getCardDataEdit(): Observable<QuaylineCard | null> {
    return this.cardDataEdit.asObservable();
  }

  getCardDataEditSync(): QuaylineCard | null {
    return this.cardDataEdit.value;
  }

  setCardDataEdit(card: QuaylineCard | null): void {
    this.cardDataEdit.next(card);
  }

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

  /** Whose it is, which tells the wallet's tab. */
  getOwnerCard(): CardUserType | null {
    return this.ownerCard.value;
  }

  setOwnerCard(owner: CardUserType | null): void {
    this.ownerCard.next(owner);
  }
}
