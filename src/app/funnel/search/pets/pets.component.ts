import { Component, computed, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { InPlaceDirective } from '../../../ui-kit/in-place/in-place.directive';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';

/** The pets of one size. */
@Component({
  selector: 'corvenna-pets',
  imports: [AboutPipe, CounterComponent, IconComponent, InPlaceDirective, TranslatePipe],
  template: `
    @let name = 'PETS.' + size() + '_PET' | translate;
    <div class="card row" [class.chosen]="count() > 0">
      <corvenna-icon name="corvenna-pet" />
      <div class="grow">
        <p class="strong">{{ name }}</p>
        <p class="quiet small">{{ 'PETS.' + weight() | translate }}</p>
        <p class="quiet small">{{ 'PETS.' + size() + '_TYPES' | translate }}</p>
      </div>
      @if (count() > 0) {
        <app-counter
          appInPlace
          [name]="name"
          [lessId]="id() + 'less'"
          [moreId]="id() + 'plus'"
          [value]="count()"
          [canAdd]="canAdd()"
          (added)="count.set(count() + 1)"
          (removed)="count.set(count() - 1)"
        />
      } @else {
        <button
          appInPlace
          type="button"
          class="button second small"
          [id]="id()"
          [attr.aria-label]="'COMMON.ADD' | translate | about: name"
          [disabled]="!canAdd()"
          (click)="count.set(1)"
        >
          {{ 'COMMON.ADD' | translate }}
        </button>
      }
    </div>
  `,
})
export class PetsComponent {
  readonly size = input.required<'SMALL' | 'BIG'>();
  readonly weight = input.required<'LESS_10KG' | 'MORE_10KG'>();
  readonly canAdd = input.required<boolean>();
  readonly count = model.required<number>();

  /** The number by which the company knows the size. */
  protected readonly id = computed(() => (this.size() === 'SMALL' ? '1' : '2'));
}
