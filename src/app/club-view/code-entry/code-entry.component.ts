import {
  Component,
  computed,
  DestroyRef,
  ElementRef,
  ErrorHandler,
  inject,
  input,
  type OnInit,
  output,
  signal,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import {
  defer,
  finalize,
  from,
  map,
  type Observable,
  Subject,
  switchMap,
  takeWhile,
  timer,
} from 'rxjs';
import { CODE_PAUSE, CodeConfirmService } from '../../core/club/code-confirm.service';
import { DeviceService } from '../../core/device/device.service';
import { SmsReader } from '../../core/device/sms-reader';
import { loggable } from '../../core/errors/loggable';
import { LoadingService } from '../../core/messages/loading.service';
import { RefusalService } from '../../core/messages/refusal.service';
import { boxesOf, CODE_LENGTH, codeInMessage, typedInto } from './code-boxes';

let entries = 0;

/**
 * Sends the member a one-time code as soon as it is shown, unless one is under way, and takes it: typed,
 * pasted, or read by an Android phone from its message. The button that checks it stands at the foot of the dialog or page:
 *
 *     <app-code-entry #entry reference="DATOS" again="SHOP.BUTTON.BUTTON_4" (accepted)="close(true)" />
 *     <button [attr.form]="entry.formId" [disabled]="!entry.isComplete()">…</button>
 */
@Component({
  selector: 'app-code-entry',
  imports: [TranslatePipe],
  templateUrl: './code-entry.component.html',
  styleUrl: './code-entry.component.scss',
})
export class CodeEntryComponent implements OnInit {
  private readonly codes = inject(CodeConfirmService);
  private readonly device = inject(DeviceService);
  private readonly messages = inject(SmsReader);
  private readonly loading = inject(LoadingService);
  private readonly refusals = inject(RefusalService);
  private readonly errors = inject(ErrorHandler);
  private readonly destroyRef = inject(DestroyRef);

  /** What the code is for, see `OtpReference`. */
  readonly reference = input.required<string>();
  /** In full, for a code by SMS. Without it the code goes by e-mail. */
  readonly phone = input('');
  /** Key of the text of the button that asks for another code. */
  readonly again = input.required<string>();
  /** Whether another code can only be asked for after a while. */
  readonly pauses = input(true);
  /** The code was right. */
  readonly accepted = output<void>();

  /** Its own: a page below may hold a code that was never sent, and buttons find the first form of their name. */
  readonly formId = `one-time-code-${++entries}`;
  protected readonly boxes = signal(boxesOf(''));
  readonly isComplete = computed(() => this.boxes().every(Boolean));
  protected readonly isRefused = signal(false);
  protected readonly isSending = signal(false);

  private readonly fields = viewChildren<string, ElementRef<HTMLInputElement>>('field', {
    read: ElementRef,
  });
  /** When it ends. */
  private readonly pause = new Subject<number>();
  private readonly secondsLeft = toSignal(this.pause.pipe(switchMap(countDown)), {
    initialValue: CODE_PAUSE / 1000,
  });
  /** Null once another code can be asked for. */
  protected readonly wait = computed(() => {
    const shown = this.secondsLeft() - 1;
    if (shown < 0 || !this.pauses()) return null;
    return { minutes: twoDigits(shown / 60), seconds: twoDigits(shown % 60) };
  });

  ngOnInit(): void {
    const code = this.pauses() && this.codes.codeUnderWay(this.reference(), this.phone());
    if (!code) return this.requestCode();
    if (this.isReadByPhone) void this.awaitMessage();
    this.follow(code.answer$, code.at);
  }

  protected requestCode(): void {
    const sent$ = this.phone() ? this.requestSms() : this.codes.getNewCode(this.reference());
    this.follow(sent$, Date.now());
  }

  /** Nothing lies over the boxes meanwhile: it would take the focus from who is typing already. */
  private follow(sent$: Observable<unknown>, sentAt: number): void {
    this.pause.next(sentAt + CODE_PAUSE);
    this.isSending.set(true);
    sent$
      .pipe(
        takeUntilDestroyed(this.destroyRef),
        finalize(() => this.isSending.set(false)),
      )
      .subscribe({
        error: (error: unknown) => {
          // Nobody has to wait for a code that was never sent.
          this.pause.next(0);
          this.errors.handleError(error);
        },
      });
  }

  /** Phones don't say which key was pressed, only what becomes of the field. */
  protected onInput(index: number, field: HTMLInputElement): void {
    const { value } = field;
    const before = this.boxes();
    this.fill(typedInto(before, index, value));
    if (!value) return this.focusEnd(index - 1);
    const next = index + (this.boxes()[index + 1] === before[index + 1] ? 1 : 2);
    if (value.length < CODE_LENGTH && next < CODE_LENGTH) this.focus(next);
    else field.blur();
  }

  protected onBeforeInput(index: number, { inputType }: InputEvent): void {
    if (inputType === 'deleteContentBackward' && !this.boxes()[index]) this.focusEnd(index - 1);
  }

  protected check(event: Event): void {
    event.preventDefault();
    if (!this.isComplete()) return;
    this.loading
      .during(this.codes.checkCodeTipped(this.boxes().join(''), this.reference()))
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (isRight) => {
          if (isRight) this.accepted.emit();
          else this.isRefused.set(true);
        },
        error: (error: unknown) => this.refusals.tell(error),
      });
  }

  private fill(boxes: readonly string[]): void {
    this.boxes.set(boxes);
    this.isRefused.set(false);
    // A field may hold more than its box.
    this.fields().forEach(({ nativeElement }, index) => (nativeElement.value = boxes[index]));
  }

  private focus(index: number): void {
    this.fields()[index]?.nativeElement.focus();
  }

  /** After a deletion: what is typed next comes behind this digit, not in its place. */
  private focusEnd(index: number): void {
    this.focus(index);
    this.fields()[index]?.nativeElement.setSelectionRange(1, 1);
  }

  /** An iPhone's keyboard offers the code by itself. */
  private get isReadByPhone(): boolean {
    return this.phone() !== '' && !this.device.isIOS;
  }

  private requestSms(): Observable<unknown> {
    const send = (hash?: string) =>
      this.codes.sendCodeVerifyPhone(this.phone(), this.reference(), hash);
    return this.isReadByPhone ? defer(() => this.awaitMessage()).pipe(switchMap(send)) : send();
  }

  /** Gives what the message has to end with. Where the phone can't read it, the member types the code. */
  private async awaitMessage(): Promise<string | undefined> {
    try {
      const { hash } = await this.messages.getAppHash();
      from(this.messages.nextMessage())
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe({ next: ({ text }) => this.takeMessage(text), error: tellWhyUnread });
      return hash;
    } catch (error) {
      tellWhyUnread(error);
      return undefined;
    }
  }

  private takeMessage(text: string): void {
    const code = codeInMessage(text);
    if (code) this.fill(boxesOf(code));
    else tellWhyUnread('it holds no code');
  }
}

/** By the clock, which goes on while the member looks for the message in another app. */
function countDown(end: number): Observable<number> {
  return timer(0, 1000).pipe(
    map(() => Math.ceil((end - Date.now()) / 1000)),
    takeWhile((left) => left > 0, true),
  );
}

const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, '0');

const tellWhyUnread = (reason: unknown) =>
  console.warn('The message with the code was not read:', loggable(reason));
