import { Directive } from '@angular/core';
import { AsyncSubject, Observable } from 'rxjs';

/** What every component shown by `ModalService` extends. `R` is what it hands to its opener. */
@Directive()
export abstract class ModalBase<R = unknown> {
  /** Gives the result to late listeners too. Typed for all dialogs, so that one list can hold them. */
  private readonly close$ = new AsyncSubject<unknown>();

  onClose(): Observable<R> {
    return this.close$.asObservable() as Observable<R>;
  }

  close(result: R): void {
    this.close$.next(result);
    this.close$.complete();
  }

  /** Nothing can be done in the app before it is answered. */
  isMandatory(): boolean {
    return false;
  }

  /** The phone's back key. True: the component has answered, and the dialog stays. */
  onBackKey(): boolean {
    return this.isMandatory();
  }
}
