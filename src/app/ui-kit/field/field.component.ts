import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  computed,
  contentChild,
  effect,
  ElementRef,
  input,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NgControl, type ValidationErrors } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { map, startWith, switchMap } from 'rxjs';

/** Keys of the texts that tell what is wrong, by the error of the field. */
export type FieldMessages = Readonly<Record<string, string>>;

/** A text that can't become right by typing on is told at once, all else when the field is left. */
const toldAtOnce = ['pattern', 'dniRepe'];

let fields = 0;

/**
 * A named field of a form, with what is wrong with it below. `markAllAsTouched()` on the form tells
 * it for every field, as after a refused save.
 *
 *     <app-field [label]="'LOGIN.NAME' | translate" [messages]="{ required: 'ERRORS.NAME' }">
 *       <input formControlName="name" id="name" maxlength="30" />
 *     </app-field>
 *
 * It also holds an `app-select` or an `app-date`.
 */
@Component({
  selector: 'app-field',
  imports: [TranslatePipe],
  template: `
    <!-- eslint-disable-next-line @angular-eslint/template/label-has-associated-control -- it is projected -->
    <label class="field" [class.invalid]="isWrong()">
      <span>{{ label() }}</span>
      <ng-content />
    </label>
    @if (told().length) {
      <div [id]="messageId">
        @for (message of told(); track message) {
          <p class="field-error">{{ message | translate }}</p>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      min-inline-size: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FieldComponent {
  readonly label = input.required<string>();
  /** The first one that fits is shown; an error without a text only colours the field. */
  readonly messages = input<FieldMessages>({});
  /** Shows all that fit. */
  readonly tellsAll = input(false, { transform: booleanAttribute });

  private readonly control = contentChild(NgControl);
  private readonly element = contentChild<NgControl, ElementRef<HTMLElement>>(NgControl, {
    read: ElementRef,
  });
  private readonly state = toSignal(
    toObservable(this.control).pipe(
      map((directive) => directive?.control),
      switchMap((control) =>
        control
          ? control.events.pipe(
              startWith(null),
              map(() => ({ errors: control.errors, touched: control.touched })),
            )
          : [],
      ),
    ),
  );

  /** What may be told by now. */
  private readonly errors = computed<ValidationErrors>(() => {
    const { errors, touched } = this.state() ?? {};
    const told = Object.entries(errors ?? {}).filter(
      ([key]) => touched || toldAtOnce.includes(key),
    );
    return Object.fromEntries(told);
  });
  protected readonly isWrong = computed(() => Object.keys(this.errors()).length > 0);
  protected readonly told = computed(() => {
    const fitting = Object.entries(this.messages()).filter(([error]) => error in this.errors());
    return fitting.slice(0, this.tellsAll() ? undefined : 1).map(([, message]) => message);
  });
  protected readonly messageId = `field-error-${++fields}`;

  /** For controls that are no native input and name themselves. */
  readonly description = computed(() => (this.told().length ? this.messageId : null));

  constructor() {
    effect(() => {
      const input = this.element()?.nativeElement;
      if (!(input instanceof HTMLInputElement)) return;
      input.ariaInvalid = String(this.isWrong());
      if (this.told().length) input.setAttribute('aria-describedby', this.messageId);
      else input.removeAttribute('aria-describedby');
    });
  }
}
