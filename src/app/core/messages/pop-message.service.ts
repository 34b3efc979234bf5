import { Service } from '@angular/core';
import { BehaviorSubject, map, Subject } from 'rxjs';

interface PopMessage {
  readonly message: string | null;
  readonly title: string | null;
  readonly messageInnerHtml: string | null;
}

/** What the message panel at the foot of the screen shows. */
@Service()
export class PopMessageService {
  private readonly shown = new BehaviorSubject<PopMessage | null>(null);
  private readonly closed = new Subject<void>();

  readonly active$ = this.shown.pipe(map((shown) => shown !== null));
  readonly message$ = this.shown.pipe(map((shown) => shown?.message ?? null));
  readonly title$ = this.shown.pipe(map((shown) => shown?.title ?? null));
  readonly messageInnerHtml$ = this.shown.pipe(map((shown) => shown?.messageInnerHtml ?? null));
  readonly close$ = this.closed.asObservable();

  get messageActual(): string | null {
    return this.shown.value?.message ?? null;
  }

  /** Takes the place of a message that is still there, with all its texts: keys, or words of a server. */
  open(message: string | null, title: string | null, messageInnerHtml: string | null = null): void {
    this.shown.next({ message, title, messageInnerHtml });
  }

  close(): void {
    this.shown.next(null);
    this.closed.next();
  }
}
