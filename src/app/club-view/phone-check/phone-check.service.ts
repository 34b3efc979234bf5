import { inject, Service } from '@angular/core';
import { defer, EMPTY, filter, map, type Observable, switchMap } from 'rxjs';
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

  /** Whoever closes one of the steps is asked again the next time. */
  run(): Observable<unknown> {
    return defer(() => this.phones.isUserPhoneUpdated()).pipe(
      optional('the check of the phone number'),
      switchMap((isUpdated) => (isUpdated ? EMPTY : this.askNumber())),
      switchMap((number) => this.loading.during(this.phones.updatePhone(number))),
      switchMap(() => this.modals.show('white', thanks)),
    );
  }

  private askNumber(): Observable<PhoneNumber> {
    return this.modals.show('white', { childComponent: NewPhoneComponent }).pipe(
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
