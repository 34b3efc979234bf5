import { inject, Injectable, signal } from '@angular/core';
import { defaultIfEmpty, defer, type Observable, switchMap } from 'rxjs';
import { ReservationService } from '../../../booking/bookings/reservation.service';
import { EnrolmentChannel } from '../../../booking/codes/booking-codes';
import { DiscountOptionCode, ResidencePlaceId } from '../../../booking/codes/residence-codes';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { isOfAge } from '../../../booking/sign-up/member-age';
import { RegistrationStatus } from '../../../booking/sign-up/sign-up';
import { SignUpService } from '../../../booking/sign-up/sign-up.service';
import {
  MasterDimensionService,
  nationalityOfCountry,
} from '../../../core/reference/master-dimension.service';
import { DateUtils } from '../../../core/utilities/date-utils';
import { optional } from '../../../core/utilities/streams';
import { bookingEmail } from '../../../core/validators/email-rules';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { mustBeOfAge } from '../notices';
import { PassengerForms } from '../passengers/passenger-forms';

/** The answer when the club can't be reached. */
export const clubAway = '';

const places: Readonly<Partial<Record<DiscountOptionCode, ResidencePlaceId>>> = {
  [DiscountOptionCode.baleares]: ResidencePlaceId.baleares,
  [DiscountOptionCode.ceuta]: ResidencePlaceId.ceuta,
  [DiscountOptionCode.melilla]: ResidencePlaceId.melilla,
};

/** The first traveller may join the club with what they tell for the booking anyway. */
@Injectable()
export class ClubSignUp {
  private readonly checkout = inject(ReservationService);
  private readonly searches = inject(NextTripPersService);
  private readonly club = inject(SignUpService);
  private readonly dimensions = inject(MasterDimensionService);
  private readonly modals = inject(ModalService);
  private readonly forms = inject(PassengerForms);
  private readonly holder = this.forms.holder;

  readonly hasRegistered = signal(this.checkout.getHasRegistered() ?? false);
  readonly joinClub = this.holder.joinsClub;

  constructor() {
    this.holder.form.controls.birthDate.valueChanges.subscribe((birthDate) => {
      const isTooYoung = birthDate !== '' && !isOfAge(birthDate);
      this.checkout.setAgeR(isTooYoung);
      if (isTooYoung && this.joinClub()) this.refuseMinor();
    });
  }

  toggleJoinClub(): void {
    if (!this.joinClub() && this.checkout.getAgeR()) this.refuseMinor();
    else this.setJoinClub(!this.joinClub());
  }

  /** Gives the club's answer, or `clubAway`. */
  singUp(): Observable<string> {
    return defer(() => this.dimensions.getNationalities()).pipe(
      switchMap((nationalities) => {
        const values = this.holder.form.getRawValue();
        const { codigoOrigen, codigoDestino } = this.searches.nextTripPlanningActual;
        const home = places[this.forms.trip().residence] ?? ResidencePlaceId.peninsula;
        this.club.setPassword(values.password);
        this.club.setDocument(values.documentId);
        return this.club.singUp({
          name: values.name.trim(),
          lastName1: values.lastName.trim(),
          lastName2: values.secondLastName.trim(),
          gender: values.sex,
          email: bookingEmail(values.email),
          nationality:
            nationalityOfCountry(values.nationality, nationalities) ?? values.nationality,
          home,
          municipality: home === ResidencePlaceId.baleares ? values.location : '',
          birthDate: DateUtils.parseDateAltaFormat(values.birthDate) ?? '',
          expiryDateDocument: DateUtils.parseDateAltaFormat(values.documentExpiration),
          docSelected: values.document,
          selectedCou: values.prefix,
          phoneNumber: values.phone,
          checkWhatsApp: false,
          origin: codigoOrigen,
          destination: codigoDestino,
          enrollerCode: EnrolmentChannel.appFunnel,
        });
      }),
      optional('the membership'),
      defaultIfEmpty(clubAway),
    );
  }

  keep(answer: string): void {
    if (answer !== RegistrationStatus.success) return;
    this.checkout.setHasRegistered(true);
    this.hasRegistered.set(true);
    this.setJoinClub(false);
  }

  private refuseMinor(): void {
    this.setJoinClub(false);
    this.modals.show('white', mustBeOfAge);
  }

  private setJoinClub(joinsClub: boolean): void {
    this.joinClub.set(joinsClub);
    if (joinsClub) return;
    const { password, documentExpiration } = this.holder.form.controls;
    password.reset('');
    if (!this.forms.trip().asksForExpiry) documentExpiration.reset('');
  }
}
