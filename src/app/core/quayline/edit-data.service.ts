import { Service } from '@angular/core';
import { endsWithMember } from '../member/ends-with-member';

/** Which card the pages of the card service are about: the one being changed, and the one to show first. */
@Service()
export class EditDataService {
  private readonly idCardQr = endsWithMember('');
  private readonly lastCardCreate = endsWithMember('');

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
}
