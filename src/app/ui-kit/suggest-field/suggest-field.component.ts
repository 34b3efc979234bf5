import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { StringUtils } from '../../core/utilities/string-utils';
import { HighlightTextComponent } from '../highlight-text/highlight-text.component';
import { NamesLeftComponent } from '../spoken/names-left.component';
import { SpinnerComponent } from '../spinner/spinner.component';

/** A field for a name out of a long list: what is typed brings up the names that hold it. */
@Component({
  selector: 'corvenna-suggest-field',
  imports: [HighlightTextComponent, NamesLeftComponent, SpinnerComponent],
  template: `
    <label class="field" [class.invalid]="error()">
      <span>{{ label() }}</span>
      <input
        #field
        type="text"
        [id]="fieldId()"
        autocomplete="off"
        autocapitalize="characters"
        spellcheck="false"
        [value]="text()"
        (focus)="isOpen.set(isShort())"
        (input)="type(field.value)"
      />
      @if (isBusy()) {
        <app-spinner />
      }
    </label>
    @if (error(); as error) {
      <p class="field-error" role="alert">{{ error }}</p>
    }
    <app-names-left [count]="found()" />
    @if (isOpen() && suggestions().length) {
      <ul #list class="card">
        @for (suggestion of suggestions(); track suggestion) {
          <li>
            <!-- The field keeps the focus until the tap is done: nothing moves under the finger.
                 It gets it back from a keyboard, which taps without a finger. -->
            <button
              type="button"
              class="row"
              [id]="suggestion"
              (mousedown)="$event.preventDefault()"
              (click)="$event.detail ? field.blur() : field.focus(); pick(suggestion)"
            >
              <corvenna-highlight-text
                [text]="suggestion"
                [typed]="beginsWithText(suggestion) ? text() : ''"
              />
            </button>
          </li>
        }
      </ul>
    }
  `,
  styleUrl: './suggest-field.component.scss',
  host: { '(focusout)': 'onFocusOut($event)' },
})
export class SuggestFieldComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly label = input.required<string>();
  readonly fieldId = input.required<string>();
  readonly text = input.required<string>();
  readonly suggestions = input.required<readonly string[]>();
  /** What is wrong with the text. */
  readonly error = input<string | null>(null);
  /** There are so few names that they are shown before anything is typed. */
  readonly isShort = input(false);
  /** The names are still on their way. */
  readonly isBusy = input(false);
  /** All names are there, and no other one is taken. */
  readonly isWhole = input(false);
  readonly typed = output<string>();
  readonly left = output<void>();

  protected readonly isOpen = signal(false);
  protected readonly found = computed(() => {
    const { length } = this.suggestions();
    return this.isOpen() && this.text() && (length || this.isWhole()) ? length : undefined;
  });
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');

  constructor() {
    // A phone's keyboard leaves little room below the field.
    afterRenderEffect(() => {
      if (this.list()) this.element.scrollIntoView({ block: 'start' });
    });
  }

  protected beginsWithText(suggestion: string): boolean {
    return StringUtils.toPlain(suggestion).startsWith(StringUtils.toPlain(this.text()));
  }

  protected type(text: string): void {
    this.isOpen.set(true);
    this.typed.emit(text);
  }

  protected pick(suggestion: string): void {
    this.isOpen.set(false);
    this.typed.emit(suggestion);
  }

  protected onFocusOut({ relatedTarget }: FocusEvent): void {
    if (this.element.contains(relatedTarget as Node | null)) return;
    const [only, ...others] = this.suggestions();
    if (this.isOpen() && only && !others.length) this.pick(only);
    this.isOpen.set(false);
    this.left.emit();
  }
}
