import { booleanAttribute, Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SuggestFieldComponent } from '../../ui-kit/suggest-field/suggest-field.component';
import { CarSearch } from '../../booking/cars/car-search';

/** Make and model of a car, by typing a part of each. */
@Component({
  selector: 'app-car-fields',
  imports: [SuggestFieldComponent, TranslatePipe],
  template: `
    <corvenna-suggest-field
      fieldId="brand"
      [label]="'VEHICLE.CAR_SECTION.BRAND' | translate"
      [text]="search.make()"
      [suggestions]="search.makes()"
      [isWhole]="search.areMakesKnown() && !takesAny()"
      [error]="isMakeLeft() && makeError() ? (makeError() | translate) : null"
      (typed)="typeMake($event)"
      (left)="isMakeLeft.set(true)"
    />
    <corvenna-suggest-field
      fieldId="model"
      [label]="modelLabel() | translate"
      [text]="search.model()"
      [suggestions]="search.models()"
      [isWhole]="search.areModelsKnown() && !takesAny()"
      [isBusy]="search.areModelsLoading()"
      [error]="isModelLeft() && modelError() ? (modelError() | translate) : null"
      (typed)="typeModel($event)"
      (left)="isMakeLeft.set(true); isModelLeft.set(true)"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
  `,
})
export class CarFieldsComponent {
  protected readonly search = inject(CarSearch);

  readonly modelLabel = input('VEHICLE.CAR_SECTION.MODEL');
  /** Also cars that the catalogue doesn't know. */
  readonly takesAny = input(false, { transform: booleanAttribute });

  /** Keys, empty where nothing is wrong. */
  protected readonly makeError = computed(() => {
    if (this.takesAny()) return this.search.make().trim() ? '' : 'NEW_CARD_VEHICLE.ERROR_FORM.MARK';
    return this.search.isMakeWrong() ? 'VEHICLE.CAR_SECTION.ERROR_BRAND' : '';
  });
  protected readonly modelError = computed(() => {
    if (this.takesAny()) {
      return this.search.model().trim() ? '' : 'NEW_CARD_VEHICLE.ERROR_FORM.MODEL';
    }
    return this.search.isModelWrong() ? 'VEHICLE.CAR_SECTION.ERROR_MODEL' : '';
  });

  /** Nobody is told that a name is wrong while still typing it. */
  protected readonly isMakeLeft = signal(false);
  protected readonly isModelLeft = signal(false);

  protected typeMake(text: string): void {
    this.isMakeLeft.set(false);
    this.isModelLeft.set(false);
    this.search.typeMake(text);
  }

  protected typeModel(text: string): void {
    this.isModelLeft.set(false);
    this.search.typeModel(text);
  }
}
