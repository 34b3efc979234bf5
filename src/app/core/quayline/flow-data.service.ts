import { Service } from '@angular/core';
import { BehaviorSubject, Observable } from 'rxjs';

/** What a member may be doing in the card service. Empty for nothing of it. */
export type CardFlow =
  | ''
  | 'my-account'
  /** Their first own card, a further one, or one that another member has made for them. */
  | 'new-activation'
  | 'for-my'
  | 'invitation'
  | 'for-other'
  /** Corrects something from the summary of another adult's card. */
  | 'for-other-modify'
  | 'for-child'
  | 'for-vehicle'
  /** Changes a card, from the wallet or from the list. */
  | 'edit'
  | 'edit-card';

/** What the traveller is doing in the card service. */
@Service()
export class FlowDataService {
  private readonly flow = new BehaviorSubject<CardFlow | null>(null);

  /** Null until one of its pages, or the home page, has been opened. */
  syncGetDataFlow(): CardFlow | null {
    return this.flow.value;
  }

  getDataFlow(): Observable<CardFlow | null> {
    return this.flow.asObservable();
  }

  setDataFlow(flow: CardFlow): void {
    this.flow.next(flow);
  }
}
