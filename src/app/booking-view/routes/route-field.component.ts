import { Component, type ElementRef, input, model, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Where a part of a port's name is typed; `app-booking-list-route` shows what it finds. */
@Component({
  selector: 'app-route-field',
  imports: [IconComponent, TranslatePipe],
  template: `
    <label class="field">
      <span>{{ label() }}</span>
      <input
        #field
        type="search"
        autocomplete="off"
        enterkeyhint="search"
        [id]="fieldId()"
        [value]="text()"
        (input)="text.set(field.value)"
      />
    </label>
    @if (text()) {
      <button
        type="button"
        class="icon-button"
        [attr.aria-label]="'COMMON.BUTTONS.CLEAR' | translate"
        (click)="clear()"
      >
        <corvenna-icon name="corvenna-close" />
      </button>
    } @else {
      <corvenna-icon name="corvenna-boat" />
    }
  `,
  styleUrl: './route-field.component.scss',
})
export class RouteFieldComponent {
  readonly label = input.required<string>();
  readonly fieldId = input.required<string>();
  readonly text = model.required<string>();

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  focus(): void {
    this.field().nativeElement.focus();
  }

  protected clear(): void {
    this.text.set('');
    this.focus();
  }
}
