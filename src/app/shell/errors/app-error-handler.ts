import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler, inject, Injectable, Injector } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { TimeoutError } from 'rxjs';
import { RecordGone } from '../../core/errors/record-gone';
import { AnswerReading } from '../../core/http/answer-reading';
import { LoadingService } from '../../core/messages/loading.service';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { GeneralErrorService } from '../../ui-kit/errors/general-error.service';

/** Answers that say no, but that the app expects. */
const EXPECTED_ANSWERS = [
  { urlEnds: '/crearReserva', pathObj: ['error'], message: 'Fecha de Nacimiento no válida' },
  {
    urlEnds: 'loyalty/user/members/balance-expiration',
    pathObj: ['error', 'code'],
    message: '404.3',
  },
  { urlEnds: '/obtenerPuntos', pathObj: ['error'], message: '500' },
];

/** The last stop of an error: the traveller is freed from the spinner and told of failed requests. */
@Injectable()
export class AppErrorHandler implements ErrorHandler {
  /** An error may come before the services that deal with it: they are looked up only then. */
  private readonly injector = inject(Injector);

  async handleError(error: unknown): Promise<void> {
    if (error instanceof RecordGone) return this.tellGone();
    const isFailedRequest = error instanceof HttpErrorResponse;
    // The query and the answer of a request may hold a member's data.
    console.error(isFailedRequest ? `${error.status} from ${error.url?.split('?')[0]}` : error);
    this.injector.get(LoadingService).closeLoading();
    const isTold = isFailedRequest
      ? !isExpected(error)
      : error instanceof TimeoutError || this.injector.get(AnswerReading).hasFailedWith(error);
    if (isTold) await this.injector.get(GeneralErrorService).show();
  }

  private tellGone(): void {
    const { TEXT, TITLE } = this.injector
      .get(TranslateService)
      .instant('COMMON.MESSAGE_ERRORS.GONE');
    this.injector.get(PopMessageService).open(TEXT, TITLE);
  }
}

function isExpected(error: HttpErrorResponse): boolean {
  return EXPECTED_ANSWERS.some(
    ({ urlEnds, pathObj, message }) =>
      error.url?.endsWith(urlEnds) && textAt(error, pathObj)?.trim() === message,
  );
}

/** A bare number, which is JSON too, arrives as a number. */
function textAt(error: HttpErrorResponse, path: readonly string[]): string | undefined {
  const value = path.reduce<unknown>(
    (found, member) => (found as Record<string, unknown> | null | undefined)?.[member],
    error,
  );
  return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
}
