import { Component, computed, inject, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { defaultIfEmpty, map } from 'rxjs';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { SignUpService } from '../../booking/sign-up/sign-up.service';
import { tidyDocument } from '../../booking-view/person/tidy-document';
import type { ClubRegistration } from '../../core/content/contents';
import { LiferayService } from '../../core/content/liferay.service';
import { CompanySiteService } from '../../core/links/company-site.service';
import { FormUtils } from '../../core/utilities/form-utils';
import { optional } from '../../core/utilities/streams';
import { clubPasswordRule } from '../../core/validators/club-password';
import { DocumentValidators, revalidateWith } from '../../core/validators/document-validators';
import { signInText } from '../../core/validators/sign-in-text';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { backAndClose, HeaderButton } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { NewPasswordComponent } from '../../ui-kit/password-field/new-password.component';
import { TidyTextDirective } from '../../ui-kit/tidy-text/tidy-text.directive';
import { DocumentTypeComponent } from './document-type.component';

/** Begins to join the club: with which document and password the new member will sign in. */
@Component({
  selector: 'app-signup',
  imports: [
    DocumentTypeComponent,
    FieldComponent,
    HeaderComponent,
    IonContent,
    NewPasswordComponent,
    ReactiveFormsModule,
    TidyTextDirective,
    TranslatePipe,
  ],
  templateUrl: './signup.page.html',
  styleUrl: './signup.scss',
})
export class SignupPage implements OnDestroy {
  private readonly signUp = inject(SignUpService);
  private readonly search = inject(NextTripPersService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);
  private readonly content = inject(LiferayService);
  private readonly site = inject(CompanySiteService);

  /** The browser's own way back would lead through the second page, once that was seen. */
  private readonly cameFrom =
    inject(Router).currentNavigation()?.previousNavigation?.finalUrl ?? '/tabs';

  protected readonly headerOptions = backAndClose;
  /** Undefined until the content site has answered; it may leave all to the app. */
  protected readonly greeting = toSignal(
    this.content.getRegisterClubContent().pipe(
      optional('the greeting of new members'),
      defaultIfEmpty(null),
      map((greeting): ClubRegistration => greeting ?? {}),
    ),
  );

  protected readonly form = inject(NonNullableFormBuilder).group({
    document: ['', Validators.required],
    documentId: [
      '',
      [
        Validators.required,
        Validators.minLength(3),
        Validators.maxLength(12),
        DocumentValidators.dniValidator,
        signInText,
      ],
    ],
    password: ['', [Validators.required, clubPasswordRule]],
    check: [false, Validators.requiredTrue],
  });
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));
  private readonly documentType = toSignal(this.form.controls.document.valueChanges, {
    initialValue: '',
  });
  protected readonly tidyDocument = computed(() => tidyDocument(this.documentType()));

  constructor() {
    const { document, documentId } = this.form.controls;
    revalidateWith(documentId, [document]).pipe(takeUntilDestroyed()).subscribe();

    const [booking] = inject(NewReservationPersService).dataReservationActual;
    const traveller = booking?.pasajero?.[0];
    if (!traveller) return;
    document.setValue(traveller.tipoDocPasajero ?? '');
    documentId.setValue(this.tidyDocument()(traveller.DNIPasajero ?? ''));
  }

  /** Only now: the way back to a confirmed booking is closed without it. */
  ngOnDestroy(): void {
    this.search.setConfirmBackPassGuard(false);
  }

  protected pictureOf({ image }: ClubRegistration): string {
    return image ? this.content.liferayDomain + image : 'assets/images/signup.svg';
  }

  /** From the first letter on, both fields tell what they still miss. */
  protected valid(): void {
    this.form.controls.documentId.markAsTouched();
    this.form.controls.password.markAsTouched();
  }

  protected termsOf(kind: 'CONDITIONS' | 'POLITICS'): string {
    return this.site.pageOf(this.translate.instant(`SIGNUP.${kind}_LINK`));
  }

  protected pushPage(): void {
    if (this.form.invalid) return;
    const { document, documentId, password } = this.form.getRawValue();
    this.signUp.setPassword(password);
    this.signUp.setDocSelected(document);
    this.signUp.setDocument(documentId);
    void this.navigation.navigateForward('/login/signup-next');
  }

  protected onButtonPressedHeader(button: HeaderButton): void {
    const isBackToBooking = button === HeaderButton.close && this.search.confirmBackPassGuardActual;
    void this.navigation.navigateRoot(isBackToBooking ? this.cameFrom : '/tabs', {
      animationDirection: 'back',
    });
  }
}
