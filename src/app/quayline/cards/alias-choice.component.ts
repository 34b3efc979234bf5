/*
 * Offers two rows, the usual name of such a card and one of the member's own, and keeps the result
 * in name. An empty name means that there is no usable one yet, which the parent can check before
 * saving. ngOnInit marks the row that fits the name handed in; afterwards choosing a row or typing
 * writes to name. The text field appears only in the custom row, and only while that is marked.
 */
import { Component, computed, inject, input, model, type OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AliasType } from '../../core/quayline/card-kinds';
import { textControl } from '../../core/utilities/form-utils';
import { notBlank } from '../../core/validators/required';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { SelectionListComponent, type SelectionListItem } from './selection-list.component';

/** What a card is to be called: what such cards are called anyway, or a name of the member's own. */
@Component({
  selector: 'app-alias-choice',
  imports: [FieldComponent, ReactiveFormsModule, SelectionListComponent, TranslatePipe],
  template: `
    <corvenna-radio-button-list
      [label]="'FOR_OTHER_ADULT.ALIAS.SELECT_ALIAS' | translate"
      [list]="rows()"
      (selectedOption)="choose($event)"
    >
      <ng-template #more let-row let-isMarked="isMarked">
        @if (isMarked && row.id === custom.id) {
          <app-field
            [label]="'FOR_OTHER_ADULT.SUMMARY.ALIAS' | translate"
            [messages]="{ required: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_20' }"
          >
            <input [formControl]="own" />
          </app-field>
        }
      </ng-template>
    </corvenna-radio-button-list>
  `,
  styles: `
    app-field {
      margin-block: 4px 10px;
    }
  `,
})
export class AliasChoiceComponent implements OnInit {
  private readonly translate = inject(TranslateService);

  /** What such cards are called, of `AliasType`. */
  readonly usual = input.required<(typeof AliasType)[keyof typeof AliasType]>();
  /** Empty until one is chosen or typed. */
  readonly name = model.required<string>();

  protected readonly custom = AliasType.custom;
  /** A name of the member's own. */
  protected readonly own = textControl('', notBlank, Validators.maxLength(30));
  private readonly marked = signal<string | undefined>(undefined);
  /**
   * The custom row carries '' as its data, so that choosing it empties name until something valid
   * is typed.
   */
  protected readonly rows = computed(() =>
    [this.usual(), this.custom].map(({ id, text }) => {
      const title: string = this.translate.instant(text);
      return {
        id,
        title,
        selected: id === this.marked(),
        data: id === this.custom.id ? '' : title,
      };
    }),
  );

  constructor() {
    // '  Mum ' is kept as 'Mum', while 31 characters, or blanks alone, give ''.
    this.own.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((typed) => this.name.set(this.own.valid ? typed.trim() : ''));
  }

  /**
   * Required inputs can be read from here on, but not yet in the constructor. Without a name no
   * row is marked.
   */
  ngOnInit(): void {
    if (!this.name()) return;
    const isUsual = this.name() === this.translate.instant(this.usual().text);
    this.marked.set(isUsual ? this.usual().id : this.custom.id);
    // Without emitEvent: false this would write the name straight back through valueChanges.
    if (!isUsual) this.own.reset(this.name(), { emitEvent: false });
  }

  protected choose({ id, data }: SelectionListItem<string>): void {
    // Choosing the marked row again must not wipe what has been typed.
    if (id === this.marked()) return;
    this.marked.set(String(id));
    // Silent, as name gets its value from the chosen row just below.
    this.own.reset('', { emitEvent: false });
    this.name.set(data);
  }
}
