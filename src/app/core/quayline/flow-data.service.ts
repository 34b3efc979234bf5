import { Service } from '@angular/core';
import { BehaviorSubject, Observable } from 'rxjs';

/** What the traveller is doing in the card service, such as "for-child" or "edit-card". */
@Service()
export class FlowDataService {
  private readonly flow = new BehaviorSubject<string | null>(null);

  /** Null until one of its pages, or the home page, has been opened. */
  syncGetDataFlow(): string | null {
    return this.flow.value;
  }

  getDataFlow(): Observable<string | null> {
    return this.flow.asObservable();
  }

  setDataFlow(flow: string): void {
    this.flow.next(flow);
  }
}
