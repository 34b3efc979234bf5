import { HttpErrorResponse } from '@angular/common/http';
import { defer, throwError } from 'rxjs';
import { triedAgain } from './streams';

const refusedPassword = { attempts: '1', maxAttempts: '5' };

it.each([
  [3, 'the connection is lost', { status: 0 }],
  [3, 'a server is in trouble', { status: 503 }],
  [1, 'a server refuses', { status: 403 }],
  [1, 'the password is wrong, whatever the status', { status: 500, error: refusedPassword }],
  [1, 'the answer is none', { status: 200 }],
])(
  'asks %i times in all when %s, and tells of the last failure alone',
  async (times, _, answer) => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    let asked = 0;
    const told = vi.fn();
    defer(() => throwError(() => new HttpErrorResponse({ ...answer, statusText: `${++asked}` })))
      .pipe(triedAgain())
      .subscribe({ error: told });
    await vi.advanceTimersByTimeAsync(60_000);
    expect(told.mock.calls).toEqual([[expect.objectContaining({ statusText: `${times}` })]]);
  },
);
