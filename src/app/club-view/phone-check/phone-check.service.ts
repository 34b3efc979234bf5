import { inject, Service } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { defer, EMPTY, filter, map, type Observable, switchMap, takeUntil } from 'rxjs';
import { type PhoneNumber, UpdatePhoneService } from '../../core/club/update-phone.service';
import { LoadingService } from '../../core/messages/loading.service';
import { fullPhoneNumber } from '../../core/reference/phone-prefixes';
import { optional } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { notice } from '../../ui-kit/dialog/notice.component';
import { CodeQuestionService } from '../code-entry/code-question.service';
import { NewPhoneComponent } from './new-phone.component';

const thanks = notice({
  selector: 'corvenna-success-change-phone',
  icon: 'corvenna-success',
  heading: 'COMMON.MODALS.MODAL_UNSUBSCRIBE.VERIFICATION.THANKS',
  buttons: [{ text: 'COMMON.BUTTONS.OK', answer: false }],
});

/** Leads a member whose phone the club doesn't trust yet to a number of their own. */
@Service()
export class PhoneCheckService {
  private readonly phones = inject(UpdatePhoneService);
  private readonly codes = inject(CodeQuestionService);
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  private readonly router = inject(Router);

  /** Whoever closes one of the steps, or has gone on before the club answers, is asked the next time. */
  run(): Observable<unknown> {
    const goesOn$ = this.router.events.pipe(filter((event) => event instanceof NavigationStart));
    return defer(() => this.phones.isUserPhoneUpdated()).pipe(
      takeUntil(goesOn$),
      optional('the check of the phone number'),
      switchMap((isUpdated) => (isUpdated ? EMPTY : this.askNumber())),
      switchMap((number) => this.loading.during(this.phones.updatePhone(number))),
      switchMap(() => this.modals.show('white', thanks)),
    );
  }

  private askNumber(): Observable<PhoneNumber> {
    // Over what the member may have opened meanwhile, such as the club card.
    return this.modals.show('internalWhite', { childComponent: NewPhoneComponent }).pipe(
      filter((number) => number !== null),
      switchMap((number) =>
        this.codes.confirmPhone(fullPhoneNumber(number.prefix, number.phone)).pipe(
          filter(Boolean),
          map(() => number),
        ),
      ),
    );
  }
}
