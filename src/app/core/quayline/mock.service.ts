import { Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** Whether the card service shows sample data; null before one of its pages was opened. */
@Service()
export class MockService {
  private readonly state = new BehaviorSubject<boolean | null>(null);
  readonly isMockState$ = this.state.asObservable();

  get isMockState(): boolean | null {
    return this.state.value;
  }

  setMockState(mock: boolean): void {
    this.state.next(mock);
  }
}
