import { Service } from '@angular/core';

/** What the traveller is doing in the card service, such as "for-child" or "edit-card". */
@Service()
export class FlowDataService {
  private flow: string | null = null;

  /** Null until one of its pages, or the home page, has been opened. */
  syncGetDataFlow(): string | null {
    return this.flow;
  }

  setDataFlow(flow: string): void {
    this.flow = flow;
  }
}
