import {
  booleanAttribute,
  Component,
  computed,
  contentChild,
  effect,
  ElementRef,
  input,
} from '@angular/core';
import { NgControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { type FieldMessages, followState } from './field-state';

const tooLong = { maxlength: 'SIGNUP_NEXT.ERRORS.ERROR_3' };
let fields = 0;

/**
 * A named field of a form, with what is wrong with it below. `markAllAsTouched()` on the form tells
 * it for every field, as after a refused save.
 *
 *     <app-field [label]="'LOGIN.NAME' | translate" [messages]="{ required: 'ERRORS.NAME' }">
 *       <input formControlName="name" id="name" [appLongest]="30" />
 *     </app-field>
 *
 * It also holds an `app-select` or an `app-date`. An error without a text only colours the field, but
 * for a text that is too long.
 */
@Component({
  selector: 'app-field',
  imports: [TranslatePipe],
  template: `
    <!-- eslint-disable-next-line @angular-eslint/template/label-has-associated-control -- it is projected -->
    <label class="field" [class.invalid]="state().isWrong">
      <span>{{ label() }}</span>
      <ng-content />
    </label>
    <!-- It stands before there is anything to tell, or nobody would hear of it. -->
    <div aria-live="polite" [id]="messageId">
      @for (message of told(); track message.key) {
        <p class="field-error">{{ message.key | translate: message.details }}</p>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      min-inline-size: 0;
    }
  `,
})
export class FieldComponent {
  readonly label = input.required<string>();
  readonly messages = input<FieldMessages>({});
  /** Shows all that fit. */
  readonly tellsAll = input(false, { transform: booleanAttribute });

  private readonly control = contentChild(NgControl);
  private readonly element = contentChild<NgControl, ElementRef<HTMLElement>>(NgControl, {
    read: ElementRef,
  });
  protected readonly state = followState(
    computed(() => this.control()?.control),
    computed(() => ({ ...tooLong, ...this.messages() })),
  );
  protected readonly messageId = `field-error-${++fields}`;

  protected readonly told = computed(() =>
    this.state().messages.slice(0, this.tellsAll() ? undefined : 1),
  );

  /** For controls that are no native input and describe themselves. */
  readonly description = computed(() => (this.told().length ? this.messageId : null));

  constructor() {
    effect(() => {
      const input = this.element()?.nativeElement;
      if (!(input instanceof HTMLInputElement)) return;
      input.ariaInvalid = String(this.state().isWrong);
      if (this.description()) input.setAttribute('aria-describedby', this.messageId);
      else input.removeAttribute('aria-describedby');
    });
  }
}
