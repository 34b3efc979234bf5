import { Component, computed, DestroyRef, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { map } from 'rxjs';
import { EngagementService } from '../../booking/analytics/engagement.service';
import { bookedLeg } from '../../booking/bookings/booked-leg';
import { passengerOf } from '../../booking/bookings/booked-reservation';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { ResidencePlaceId } from '../../booking/codes/residence-codes';
import { routeCodes } from '../../booking/planning/route-ends';
import { listRoutes } from '../../booking/planning/route-search';
import { RutasService } from '../../booking/planning/rutas.service';
import { getPortDescription } from '../../booking/rules/port-names';
import { lastBirthDate } from '../../booking/sign-up/member-age';
import { RegistrationStatus, type SignUpDetails } from '../../booking/sign-up/sign-up';
import { SignUpService } from '../../booking/sign-up/sign-up.service';
import { DocumentFieldsComponent } from '../../booking-view/person/document-fields.component';
import { ExpiryFieldsComponent } from '../../booking-view/person/expiry-fields.component';
import { NameFieldsComponent } from '../../booking-view/person/name-fields.component';
import { ResidenceFieldsComponent } from '../../booking-view/person/residence-fields.component';
import { RouteEndsComponent } from '../../booking-view/routes/route-ends.component';
import { SignUpRefusalComponent } from '../../booking-view/sign-up/sign-up-refusal.component';
import { serverText } from '../../core/errors/server-text';
import { currentLanguage } from '../../core/language/current-language';
import { CompanySiteService } from '../../core/links/company-site.service';
import { LoadingService } from '../../core/messages/loading.service';
import {
  clubNationalities,
  MasterDimensionService,
} from '../../core/reference/master-dimension.service';
import { MunicipalitiesService } from '../../core/reference/municipalities.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { entriesOf } from '../../core/utilities/form-utils';
import { requiredList } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { DateComponent } from '../../ui-kit/field/date.component';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { focusMistake } from '../../ui-kit/field/focus-mistake';
import { SelectComponent, type SelectOption } from '../../ui-kit/field/select.component';
import { FillListComponent } from '../../ui-kit/fill-list/fill-list.component';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { PhoneFieldsComponent } from '../../ui-kit/phone-fields/phone-fields.component';
import {
  createPersonalForm,
  fillFromBooking,
  followPersonalForm,
  signUpDetails,
} from './personal-form';
import { SignupSuccessfulComponent } from './signup-successful.component';

/** Who the new member is. The last step to join the club. */
@Component({
  selector: 'app-signup-next',
  imports: [
    DateComponent,
    DocumentFieldsComponent,
    ExpiryFieldsComponent,
    FieldComponent,
    FillListComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    NameFieldsComponent,
    PhoneFieldsComponent,
    ReactiveFormsModule,
    ResidenceFieldsComponent,
    RouteEndsComponent,
    SelectComponent,
    SignUpRefusalComponent,
    TranslatePipe,
  ],
  templateUrl: './signup-next.page.html',
  styleUrls: ['./signup.scss', './signup-next.page.scss'],
})
export class SignupNextPage {
  private readonly signUp = inject(SignUpService);
  private readonly engagement = inject(EngagementService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly texts = 'SIGNUP_NEXT.TEXTS.';
  protected readonly labels = 'SIGNUP_NEXT.PLACEHOLDERS.';
  protected readonly errors = 'SIGNUP_NEXT.ERRORS.';

  protected readonly form = createPersonalForm(
    this.signUp.getDocSelected(),
    this.signUp.getDocument(),
  );
  private readonly entries = entriesOf(this.form);

  protected readonly routes = requiredList(
    inject(RutasService)
      .obtenerDatos()
      .pipe(map((catalogue) => listRoutes(catalogue).map(({ route }) => route))),
  );
  protected readonly municipalities = requiredList(
    inject(MunicipalitiesService).getMunicipalities(),
  );
  private readonly nationalityList = requiredList(
    inject(MasterDimensionService).getNationalities(),
  );
  protected readonly nationalities = computed(() =>
    clubNationalities(this.nationalityList(), currentLanguage(this.translate)),
  );

  protected readonly attached = inject(NewReservationPersService).dataReservationActual;
  protected readonly bookings = this.attached.map((booking) => this.nameOf(booking));
  /** The club's answer to who wasn't taken. */
  protected readonly refusal = signal('');

  protected readonly lastBirthDate = lastBirthDate();
  protected readonly privacyPage = inject(CompanySiteService).pageOf('privacidad-newsletter');
  protected readonly genders: readonly SelectOption[] = [
    { value: 'M', text: 'ADD_DATA.WOMAN' },
    { value: 'H', text: 'ADD_DATA.MAN' },
  ];
  protected readonly documentTypes: readonly SelectOption[] = [
    { value: 'D', text: 'DNI' },
    { value: 'P', text: 'LOGIN.PASSPORT' },
    { value: 'T', text: 'NIE' },
    { value: 'I', text: 'SIGNUP_NEXT.FOREIGN_DOCUMENT' },
  ];

  constructor() {
    followPersonalForm(this.form).pipe(takeUntilDestroyed()).subscribe();
  }

  protected get isBalearic(): boolean {
    return this.entries().home === `${ResidencePlaceId.baleares}`;
  }

  protected autocompleteReserva(index: number): void {
    fillFromBooking(this.form, passengerOf(this.attached[index], 0), this.nationalityList());
  }

  protected register(): void {
    this.form.markAllAsTouched();
    if (this.form.invalid) return focusMistake(this.element);
    this.refusal.set('');
    const details = signUpDetails(this.form, routeCodes(this.routes(), this.form.getRawValue()));
    this.loading
      .during(this.signUp.singUp(details))
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (answer) => {
          this.engagement.setCustomUserAttribute('registerDate', new Date().toISOString());
          if (answer === RegistrationStatus.success) void this.welcome(details);
          else this.refusal.set(answer || this.translate.instant('COMMON.MESSAGE_ERRORS.ERROR_2'));
        },
        error: (error: unknown) => {
          this.refusal.set(serverText(error) ?? '');
          throw error;
        },
      });
  }

  private async welcome({ name, email }: SignUpDetails): Promise<void> {
    this.signUp.setName(name);
    this.signUp.setEmail(email);
    await this.navigation.navigateRoot('/login');
    this.modals.show('internalWhite', { childComponent: SignupSuccessfulComponent });
  }

  private nameOf(booking: ConsultReservation): string {
    const { ruta, salida } = bookedLeg(booking, 'ida').pasaje;
    const day = DateUtils.dayFirst(salida.fechaSalida);
    const [from, to] = [ruta.origen, ruta.destino].map((port) =>
      getPortDescription(port, (key) => this.translate.instant(key)),
    );
    return `${booking.reserva.localizadorReserva} ${day} ${from} - ${to}`;
  }
}
