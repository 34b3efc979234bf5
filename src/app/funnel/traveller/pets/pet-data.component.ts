import { Component, inject, type OnInit, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { isPetService } from '../../../booking/codes/extra-codes';
import type { CheckoutPet } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { FormUtils } from '../../../core/utilities/form-utils';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { SelectComponent, type SelectOption } from '../../../ui-kit/field/select.component';
import { MarkedPipe } from '../../../ui-kit/punctuation/marked.pipe';
import { StepCardComponent } from '../../../ui-kit/step-card/step-card.component';
import { checkoutList } from '../checkout-list';

/** Dog, cat, bird, rabbit or other. The booking keeps the key, which reads in every language. */
const kinds: readonly SelectOption[] = [1, 2, 3, 4, 5]
  .map((number) => `CHECKOUT.PET.PET_TYPE.TYPE_${number}`)
  .map((key) => ({ value: key, text: key }));

/** The pet that comes along; one description does for two. */
@Component({
  selector: 'app-pet-data',
  imports: [
    FieldComponent,
    MarkedPipe,
    ReactiveFormsModule,
    SelectComponent,
    StepCardComponent,
    TranslatePipe,
  ],
  template: `
    @if (isPets) {
      <app-step-card
        modifyId="update-pets"
        [number]="2"
        [heading]="'CHECKOUT.PET.TEXTS.TEXT_1' | translate"
        [state]="isSaved() ? 'saved' : 'editing'"
        (modify)="isSaved.set(false)"
      >
        @if (isSaved()) {
          @for (pet of pets.items(); track $index) {
            <p>
              @if (pet.name) {
                <strong>{{ pet.name | marked: ':' }}</strong>
              }
              {{ pet.petsType | translate }}
            </p>
          }
        } @else {
          <h3>{{ 'CHECKOUT.PET.TEXTS.TEXT_2' | translate }} 1</h3>
          <form [formGroup]="form" (ngSubmit)="onSubmit()">
            <app-field
              [label]="'CHECKOUT.PET.LABELS.LABEL_1' | translate"
              [messages]="{ required: 'CHECKOUT.PET.VALIDATORS.VALIDATOR_1' }"
            >
              <app-select
                formControlName="petsType"
                selectId="pet-type0"
                optionId="pet-"
                acceptId="ok"
                [options]="kinds"
              />
            </app-field>
            <app-field [label]="'CHECKOUT.PET.LABELS.LABEL_2' | translate">
              <input formControlName="name" id="name0" autocomplete="off" />
            </app-field>
            <button id="submit-pet" class="button" [disabled]="isInvalid()">
              {{ 'CHECKOUT.PET.BUTTONS.BUTTON_1' | translate }}
            </button>
          </form>
        }
      </app-step-card>
    }
  `,
  styles: `
    :host:empty {
      display: none;
    }

    form {
      display: grid;
      gap: 12px;
    }
  `,
})
export class PetDataComponent implements OnInit {
  readonly isPetsReady = output<true>();

  protected readonly kinds = kinds;
  protected readonly pets = checkoutList('pets');
  /** Pets travel as services, of either leg. A search alone doesn't book them. */
  protected readonly isPets = hasPetServices(inject(ReservationPersService));
  protected readonly isSaved = signal(false);

  private readonly stored = this.pets.items().at(0);
  protected readonly form = new FormGroup({
    petsType: new FormControl(this.stored?.petsType ?? '', {
      nonNullable: true,
      validators: Validators.required,
    }),
    name: new FormControl(this.stored?.name ?? '', { nonNullable: true }),
  });

  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));

  constructor() {
    this.pets.keepDraft(() => (this.form.dirty && !this.isSaved() ? this.described() : undefined));
  }

  ngOnInit(): void {
    // Whoever has given up its place on the page of extras leaves their pet at home.
    if (this.stored && !this.isPets) this.pets.save([]);
    this.isSaved.set(this.stored !== undefined && this.form.valid);
    // Nobody has to wait for pets that don't travel.
    if (this.isSaved() || !this.isPets) this.isPetsReady.emit(true);
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    this.pets.save(this.described());
    this.isSaved.set(true);
    this.isPetsReady.emit(true);
  }

  private described(): readonly CheckoutPet[] {
    const { petsType, name } = this.form.getRawValue();
    return [{ petsType, name: name.trim() }];
  }
}

function hasPetServices({ reservationTripActual }: ReservationPersService): boolean {
  const { ida, vuelta } = reservationTripActual;
  return [ida, vuelta].flatMap(({ extra }) => extra.additionalService).some(isPetService);
}
