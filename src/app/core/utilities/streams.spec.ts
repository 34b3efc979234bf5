/*
 * Runs triedAgain against failures of several kinds under a fake clock, and counts how often the
 * source is asked and what the subscriber is told.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { defer, throwError, TimeoutError } from 'rxjs';
import { triedAgain } from './streams';

const refusedPassword = { attempts: '1', maxAttempts: '5' };

const answered = (answer: { status: number; error?: unknown }) => new HttpErrorResponse(answer);

it.each([
  [3, 'the connection is lost', answered({ status: 0 })],
  [3, 'the answer takes too long', new TimeoutError()],
  [3, 'a server is in trouble', answered({ status: 503 })],
  [1, 'a server refuses', answered({ status: 403 })],
  [
    1,
    'the password is wrong, whatever the status',
    answered({ status: 500, error: refusedPassword }),
  ],
  [1, 'the answer is none', answered({ status: 200 })],
])(
  'asks %i times in all when %s, and tells of the last failure alone',
  async (times, _, failure) => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    let asked = 0;
    const told = vi.fn();
    // Counts subscriptions, since a further try subscribes to the source anew.
    defer(() => (asked++, throwError(() => failure)))
      .pipe(triedAgain())
      .subscribe({ error: told });
    // The pauses are 2 and 4 seconds, so within this minute the third try has come and a fourth
    // would show.
    await vi.advanceTimersByTimeAsync(60_000);
    expect([asked, told.mock.calls]).toEqual([times, [[failure]]]);
  },
);
