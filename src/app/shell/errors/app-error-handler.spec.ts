import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { TimeoutError } from 'rxjs';
import { provideDevice } from '../../core/device/provide-device';
import {
  CompositeErrorHandler,
  CUSTOM_ERROR_HANDLERS,
} from '../../core/errors/composite-error-handler';
import { AnswerReading } from '../../core/http/answer-reading';
import { LoadingService } from '../../core/messages/loading.service';
import { KitModals } from '../../ui-kit/errors/kit-modals';
import { AppErrorHandler } from './app-error-handler';

const create = vi.fn();
const closeLoading = vi.fn();
let log: ReturnType<typeof vi.spyOn>;
let dismiss: () => void;

beforeEach(() => {
  create.mockReset().mockResolvedValue({
    present: () => Promise.resolve(),
    onDidDismiss: () => new Promise<void>((resolve) => (dismiss = resolve)),
  });
  closeLoading.mockReset();
  log = vi.spyOn(console, 'error').mockReturnValue(undefined);
  const throwing = {
    handleError: () => {
      throw new Error('I am out of order');
    },
  };
  TestBed.configureTestingModule({
    providers: [
      provideDevice(),
      provideTranslateService(),
      { provide: ErrorHandler, useClass: CompositeErrorHandler },
      { provide: CUSTOM_ERROR_HANDLERS, useValue: throwing, multi: true },
      { provide: CUSTOM_ERROR_HANDLERS, useClass: AppErrorHandler, multi: true },
      { provide: KitModals, useValue: { create } },
      { provide: LoadingService, useValue: { closeLoading } },
    ],
  });
});

afterEach(() => vi.restoreAllMocks());

/** The dialog is loaded when it opens. */
async function settled(): Promise<void> {
  await import('../../ui-kit/errors/error-modal.component');
  await new Promise((resolve) => setTimeout(resolve));
}

async function expectDialogs(count: number): Promise<void> {
  await settled();
  await vi.waitFor(() => expect(create).toHaveBeenCalledTimes(count));
}

function failed(path: string, status: number, error: unknown): HttpErrorResponse {
  return new HttpErrorResponse({ url: `https://booking.example/api/${path}`, status, error });
}

it.each([
  ['crearReserva', 500, 'Fecha de Nacimiento no válida ', 0],
  ['crearReserva', 500, 'Sin plazas', 1],
  ['loyalty/user/members/balance-expiration', 404, { code: '404.3' }, 0],
  ['loyalty/user/members/balance-expiration', 404, { code: '404.1' }, 1],
  ['loyalty/user/members/balance-expiration', 404, null, 1],
  ['obtenerPuntos', 500, 500, 0],
  ['planificacion', 500, 500, 1],
])('%s answered with %s and %o opens %s dialogs', async (path, status, body, dialogs) => {
  TestBed.inject(ErrorHandler).handleError(failed(path, status, body));
  await expectDialogs(dialogs);
  expect(closeLoading).toHaveBeenCalledOnce();
});

it('tells once about requests that fail together', async () => {
  const fail = () => TestBed.inject(ErrorHandler).handleError(failed('planificacion', 500, 500));
  fail();
  fail();
  await expectDialogs(1);

  dismiss();
  await settled();
  fail();
  await expectDialogs(2);
});

it.each([
  ['a server that takes too long', new TimeoutError(), 1],
  ['any other error', new Error('Undefined is not a function'), 0],
])('frees the traveller from the spinner after %s', async (_cause, error, dialogs) => {
  TestBed.inject(ErrorHandler).handleError(error);
  await expectDialogs(dialogs);
  expect(closeLoading).toHaveBeenCalledOnce();
});

it('tells once of an answer that could not be read', async () => {
  const misread = () => TestBed.inject(ErrorHandler).handleError(new TypeError('ida of null'));
  misread();
  await expectDialogs(0);

  TestBed.inject(AnswerReading).noteAnswer();
  misread();
  await expectDialogs(1);
  dismiss();
  await settled();
  // As it is with each change of a page that can't be drawn.
  misread();
  await expectDialogs(1);
});

it('writes neither the query nor the answer of a request to the console', async () => {
  TestBed.inject(ErrorHandler).handleError(
    failed('club/datos?customerId=100001&token=abc', 500, { email: 'ana@example.com' }),
  );
  expect(log).toHaveBeenLastCalledWith('500 from https://booking.example/api/club/datos');
  await settled();
});
