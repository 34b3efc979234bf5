import { Service } from '@angular/core';

/** Tells an exception that an answer has caused, by saying something else than it should, from any other. */
@Service()
export class AnswerReading {
  private isNew = false;

  noteAnswer(): void {
    this.isNew = true;
  }

  /** Once for what has been answered so far: a page that can't be drawn fails anew with each change. */
  hasFailedWith(error: unknown): boolean {
    const isCause = this.isNew && (error instanceof TypeError || error instanceof RangeError);
    if (isCause) this.isNew = false;
    return isCause;
  }
}
