/*
 * Signs a member in along two paths that meet in one. A typed document and password go through
 * askByDocument, a pair confirmed on the phone goes in directly, and both end in signIn and
 * follow. On success the page offers to keep the pair and leads to the next trip; on failure it
 * shows the attempts left or the general error. The subscription to the phone ends as soon as a
 * valid form is sent or the page is left.
 */
import { Component, computed, DestroyRef, inject, type Signal, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { type FormControl, NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import type { ViewWillLeave } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { map, type Observable, tap } from 'rxjs';
import { EngagementService } from '../../../booking/analytics/engagement.service';
import { askByDocument } from '../../../booking-view/person/tidy-document';
import type { LoginCredentials } from '../../../core/login/auth-data';
import { AuthService, isRefusedPair } from '../../../core/login/auth.service';
import { refusalOf } from '../../../core/login/login-refusal';
import { LoadingService } from '../../../core/messages/loading.service';
import { FormUtils } from '../../../core/utilities/form-utils';
import { stillHere } from '../../../core/utilities/page-left';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import type { FieldMessage } from '../../../ui-kit/field/field-state';
import { GeneralErrorService } from '../../../ui-kit/errors/general-error.service';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { HeaderButton, type HeaderOptions } from '../../../ui-kit/header/header-options';
import { PasswordFieldComponent } from '../../../ui-kit/password-field/password-field.component';
import { inCapitals, TidyTextDirective } from '../../../ui-kit/tidy-text/tidy-text.directive';
import { BiometricLogin } from '../biometrics/biometric-login';
import { LoginDocumentType } from '../login-document-type';
import { RecoverPasswordComponent } from '../recovery/recover-password.component';
import { ErrorLoginModalComponent } from './error-login-modal.component';
import {
  documentLength,
  type Length,
  messageFor,
  passwordLength,
  validatorsOf,
} from './login-form';

/**
 * Taken by position: DNI, NIE and passport. A new entry among the first three of that list, or
 * another order, changes the label of the field.
 */
const documentNames = LoginDocumentType.slice(0, 3).map(({ name }) => name);

/** Signs a member in with document and password, or with what the phone has kept of them. */
@Component({
  selector: 'app-login-email',
  imports: [
    HeaderComponent,
    IonContent,
    PasswordFieldComponent,
    ReactiveFormsModule,
    TidyTextDirective,
    TranslatePipe,
  ],
  providers: [BiometricLogin],
  templateUrl: './login-email.page.html',
  styleUrl: './login-email.page.scss',
})
export class LoginEmailPage implements ViewWillLeave {
  private readonly auth = inject(AuthService);
  private readonly biometrics = inject(BiometricLogin);
  private readonly engagement = inject(EngagementService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly generalError = inject(GeneralErrorService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly headerOptions: HeaderOptions = { buttons: { back: true, close: true } };
  protected readonly inCapitals = inCapitals;
  /**
   * The stream gives an object keyed by name, and gives it again when the language changes. Names
   * are mapped in their own order to keep the label stable; 'DNI' is no key and comes back as it
   * is.
   */
  protected readonly documentLabel = toSignal(
    inject(TranslateService)
      .stream(documentNames)
      .pipe(map((texts) => documentNames.map((name) => texts[name]).join(', '))),
  );

  protected readonly form = inject(NonNullableFormBuilder).group({
    documentId: ['', validatorsOf(documentLength)],
    password: ['', validatorsOf(passwordLength)],
  });
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));
  /** The password comes last: once it is being typed, what is missing is told. */
  protected readonly isSubmitted = signal(false);
  protected readonly documentError = this.messageOf(this.form.controls.documentId, documentLength);
  protected readonly passwordError = this.messageOf(this.form.controls.password, passwordLength);

  /**
   * A pair may arrive while this line still runs, so the services that signIn and follow use have
   * to be declared above it. Without an argument, takeUntilDestroyed needs the injection context
   * that a field initializer has.
   */
  private readonly phoneLogin = this.biometrics.confirmedPair$
    .pipe(takeUntilDestroyed())
    .subscribe((pair) => this.follow(this.signIn(pair)));

  /** The page may live on under the next one, where the phone must not ask any more. */
  ionViewWillLeave(): void {
    // Ends the waiting for further pairs. A sign-in that has already begun goes on, since follow
    // subscribes to it separately. Unsubscribing a second time, after login, does nothing.
    this.phoneLogin.unsubscribe();
  }

  protected login(): void {
    this.isSubmitted.set(false);
    if (this.form.invalid) return;
    // From here the typed entry counts, and a late confirmation on the phone can't start a second
    // sign-in beside it. It comes after the validity check, so an invalid form leaves the way by
    // phone open.
    this.phoneLogin.unsubscribe();
    const { documentId, password } = this.form.getRawValue();
    // askByDocument calls this with the spelling of the document to try, so the user in the pair
    // may differ from what was typed. isRefusedPair tells it which errors are a refusal of the
    // pair.
    const signIn = (user: string) => this.signIn({ user, password });
    this.follow(askByDocument(documentId, signIn, isRefusedPair));
  }

  protected openDetailsPassword(): void {
    this.modals.show('internalWhite', {
      childComponent: RecoverPasswordComponent,
    });
  }

  protected onButtonPressedHeader(button: HeaderButton): void {
    if (button === HeaderButton.close) {
      void this.navigation.navigateRoot('/tabs', { animationDirection: 'back' });
    }
  }

  /**
   * Builds the message of one field as a signal. The length supplies the texts, and isSubmitted
   * decides whether something missing is told yet.
   */
  private messageOf(
    control: FormControl<string>,
    length: Length,
  ): Signal<FieldMessage | undefined> {
    // The errors of a control are no signal, so the computed below would never notice a change in
    // them. Reading the entry there, though its value is not used, makes it run again after each
    // new value; Angular has validated the control by the time it emits.
    const entry = toSignal(control.valueChanges);
    return computed(() => {
      entry();
      return messageFor(control, length, this.isSubmitted());
    });
  }

  /**
   * Gives back the pair in place of the answer, so that goOn can offer to keep exactly the one
   * that worked. A refused pair is also forgotten on the phone, without waiting for it; tap passes
   * the error on, so tellFailure still gets it.
   */
  private signIn(pair: LoginCredentials): Observable<LoginCredentials> {
    return this.auth.signIn(pair).pipe(
      map(() => pair),
      tap({
        error: (error: unknown) => {
          if (isRefusedPair(error)) void this.biometrics.forgetRefused(pair);
        },
      }),
    );
  }

  /**
   * Runs after construction as well, outside the injection context, which is why the DestroyRef is
   * passed along. When the page is destroyed, neither success nor failure is handled any more.
   */
  private follow(login: Observable<LoginCredentials>): void {
    this.loading
      .during(login)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (pair) => void this.goOn(pair),
        error: (error: unknown) => this.tellFailure(error),
      });
  }

  private async goOn(pair: LoginCredentials): Promise<void> {
    this.engagement.setCustomUserAttribute('lastLogin', new Date().toISOString());
    // Set up before the wait, because the member may go elsewhere while the offer is open. Then
    // the navigation below is left out and doesn't pull them away.
    const isHere = stillHere(this.router);
    try {
      // The finally block leads on even when the offer fails: the member is signed in by now,
      // whatever becomes of keeping the pair.
      await this.biometrics.offer(pair);
    } finally {
      // A member has no way back to this form.
      if (isHere()) await this.navigation.navigateRoot('/tabs/next-trip');
    }
  }

  /**
   * An error without a refusal in it, which has no count of attempts to show, gets the general
   * message.
   */
  private tellFailure(error: unknown): void {
    const refusal = refusalOf(error);
    if (!refusal) return void this.generalError.show();
    this.modals.show('white', {
      childComponent: ErrorLoginModalComponent,
      parameters: { attempt: refusal.attempts, maxAttempts: refusal.maxAttempts },
    });
  }
}
