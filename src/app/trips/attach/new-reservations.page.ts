import { HttpErrorResponse } from '@angular/common/http';
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { map, type Observable, type Subscription } from 'rxjs';
import { readBooking } from '../../booking/bookings/whole-booking';
import { askByDocument } from '../../booking-view/person/tidy-document';
import { LoadingService } from '../../core/messages/loading.service';
import { textControl } from '../../core/utilities/form-utils';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { TidyTextDirective } from '../../ui-kit/tidy-text/tidy-text.directive';
import { AttachedBookingsService } from './attached-bookings.service';
import { ErrorEurodComponent } from './error-eurod.component';
import { type FoundReservation, NewReservationService } from './new-reservation.service';

/** Adds a booking to the list by its locator and the document of whoever holds it. */
@Component({
  selector: 'app-new-reservations',
  imports: [
    FieldComponent,
    HeaderComponent,
    IonContent,
    ReactiveFormsModule,
    TidyTextDirective,
    TranslatePipe,
  ],
  templateUrl: './new-reservations.page.html',
})
export class NewReservationsPage {
  private readonly reservations = inject(NewReservationService);
  private readonly attached = inject(AttachedBookingsService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly destroyed = inject(DestroyRef);

  protected readonly form = new FormGroup({
    dni: textControl('', Validators.required),
    localizador: textControl(
      '',
      Validators.required,
      Validators.minLength(5),
      Validators.maxLength(7),
    ),
  });
  protected readonly capitals = (text: string) => text.toUpperCase().trimStart();
  /** Copied from an e-mail it brings blanks along. */
  protected readonly tidyLocator = (text: string) => text.toUpperCase().replaceAll(/\s/g, '');

  private lookup: Subscription | undefined;
  /** The key of what to tell of the last lookup. */
  protected readonly error = signal('');

  protected validateForm(): void {
    if (this.lookup && !this.lookup.closed) return;
    this.lookup = this.loading
      .during(this.find())
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({
        next: ({ found, documento }) => {
          this.error.set('');
          const booking = readBooking(found);
          if (found.EUROD) {
            this.modals.show('white', { childComponent: ErrorEurodComponent });
          } else if (booking) {
            this.attached.attach(booking, documento);
            void this.navigation.navigateBack('/tabs/bookings');
          } else {
            this.error.set('NEW_RESERVATION.ERRORS.ERROR_4');
          }
        },
        error: (error: unknown) => {
          this.error.set(isAnswered(error) ? 'NEW_RESERVATION.ERRORS.ERROR_4' : 'BOOKINGS.FAILED');
        },
      });
  }

  /** With the form of the document that has found it. */
  private find(): Observable<{ found: FoundReservation; documento: string }> {
    const { dni, localizador } = this.form.getRawValue();
    return askByDocument(
      dni.trim(),
      (documento) =>
        this.reservations
          .getReservation(localizador, documento)
          .pipe(map((found) => ({ found, documento }))),
      isAnswered,
    );
  }
}

const isAnswered = (error: unknown) => error instanceof HttpErrorResponse && error.status >= 400;
