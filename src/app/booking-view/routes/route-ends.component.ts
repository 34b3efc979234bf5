import { Component, DestroyRef, inject, input, type OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { merge, startWith } from 'rxjs';
import { isRoute, routeEnds } from '../../booking/planning/route-ends';
import type { RouteEntry } from '../../booking/planning/route-entry';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { SelectComponent } from '../../ui-kit/field/select.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** A route by the names of its two ends, each out of a list. */
@Component({
  selector: 'app-route-ends',
  imports: [FieldComponent, IconComponent, ReactiveFormsModule, SelectComponent, TranslatePipe],
  template: `
    <app-field
      [label]="texts + 'PLACEHOLDERS.ORIGIN' | translate"
      [messages]="{ required: texts + 'ERRORS.ERROR_27' }"
    >
      <app-select selectId="origin" [formControl]="origin()" [options]="ends.origins()" />
    </app-field>
    <button
      type="button"
      class="icon-button"
      [attr.aria-label]="texts + 'SWAP' | translate"
      (click)="swap()"
    >
      <corvenna-icon name="corvenna-arrows" />
    </button>
    <app-field
      [label]="texts + 'PLACEHOLDERS.DESTINATION' | translate"
      [messages]="{ required: texts + 'ERRORS.ERROR_27' }"
    >
      <app-select
        selectId="destination"
        [formControl]="destination()"
        [options]="ends.destinations()"
      />
    </app-field>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto minmax(0, 1fr);
      gap: 4px;
    }

    :host-context(.large-type) {
      grid-template-columns: minmax(0, 1fr);
    }

    .icon-button {
      margin-block-start: 8px;
      color: var(--sea);
    }
  `,
})
export class RouteEndsComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly routes = input.required<readonly RouteEntry[]>();
  readonly origin = input.required<FormControl<string>>();
  readonly destination = input.required<FormControl<string>>();

  protected readonly texts = 'SIGNUP_NEXT.';
  private readonly chosen = signal({ origin: '', destination: '' });
  protected readonly ends = routeEnds(this.routes, this.chosen);

  ngOnInit(): void {
    const [origin, destination] = [this.origin(), this.destination()];
    origin.valueChanges
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.keepRoute(origin.value, destination));
    merge(origin.valueChanges, destination.valueChanges)
      .pipe(startWith(null), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.chosen.set({ origin: origin.value, destination: destination.value }));
  }

  protected swap(): void {
    const [origin, destination] = [this.origin(), this.destination()];
    const from = origin.value;
    origin.setValue(destination.value);
    destination.setValue(from);
  }

  /** Not every port is reached from every other one. */
  private keepRoute(origin: string, destination: FormControl<string>): void {
    if (destination.value && !isRoute(this.routes(), { origin, destination: destination.value })) {
      destination.setValue('');
    }
  }
}
