import { Component, DestroyRef, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, switchMap } from 'rxjs';
import { memberDocument } from '../../booking-view/person/tidy-document';
import { CodeQuestionService } from '../../club-view/code-entry/code-question.service';
import { pointsKept } from '../../club-view/points/points-kept';
import { PointsMemberComponent } from '../../club-view/points/points-member.component';
import { UnclearPointsComponent } from '../../club-view/points/unclear-points.component';
import { LoyaltyConstant } from '../../core/club/club-codes';
import { OtpReference } from '../../core/club/code-confirm.service';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { type PointsKept, PointsSpendingService } from '../../core/club/points-spending.service';
import { documentIdRules } from '../../core/validators/document-validators';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { HeaderButton, type HeaderOptions } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { inCapitals, TidyTextDirective } from '../../ui-kit/tidy-text/tidy-text.directive';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { TransferPointsOkComponent } from './transfer-points-ok.component';
import { transferRefused } from './transfer-refused';

/** Gives points to another member, whom the club knows by their document, after a one-time code. */
@Component({
  selector: 'app-transfer-points',
  imports: [
    FieldComponent,
    HeaderComponent,
    IonContent,
    LoadFailureComponent,
    PointsMemberComponent,
    ReactiveFormsModule,
    TidyTextDirective,
    TranslatePipe,
    UnclearPointsComponent,
  ],
  templateUrl: './transfer-points.page.html',
})
export class TransferPointsPage implements ViewWillEnter {
  private readonly navigation = inject(NavController);
  private readonly codes = inject(CodeQuestionService);
  private readonly club = inject(LoyaltyService);
  private readonly modals = inject(ModalService);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly points = inject(PointsBalanceService);
  protected readonly spending = inject(PointsSpendingService);

  protected readonly texts = 'TRANSFER_POINTS.';
  protected readonly header: HeaderOptions = {
    buttons: { back: true, chat: true },
    disabledBackNavigation: true,
  };
  protected readonly inCapitals = inCapitals;
  protected readonly form = inject(NonNullableFormBuilder).group({
    documentId: ['', documentIdRules],
    points: ['', [Validators.required, Validators.maxLength(9), Validators.pattern(/^\d+$/)]],
  });
  protected readonly isComplete = toSignal(
    this.form.statusChanges.pipe(map((status) => status === 'VALID')),
  );

  ionViewWillEnter(): void {
    this.points.refresh();
  }

  protected transferPoints(lost?: PointsKept): void {
    if (this.form.invalid || this.spending.isUnclear()) return;
    const { documentId, points } = this.form.getRawValue();
    const dniUser = memberDocument(documentId);
    const pointsTransfered = Number(points);
    this.codes
      .confirm(OtpReference.transfer)
      .pipe(
        filter(Boolean),
        switchMap(() => this.spending.spend(this.send(dniUser, pointsTransfered), lost)),
      )
      .subscribe((end) => {
        if (end.state === 'done') this.openTransferPointsOk(dniUser, pointsTransfered);
        else if (end.state === 'refused') this.modals.show('white', transferRefused);
        // Another page may show another receiver by now.
        else if (!this.destroyRef.destroyed) this.offerAnotherTry(end);
      });
  }

  protected navigate(button: HeaderButton): void {
    if (button === HeaderButton.back) void this.navigation.navigateBack('/tabs/my-account');
  }

  private send(dni: string, loyalty_unit_quantity: number) {
    const loyalty_unit = { loyalty_unit_id: LoyaltyConstant.loyaltyUnitId, loyalty_unit_quantity };
    return this.club.loyaltyUnits({
      transferLoyaltyUnitsRequest: { dni, firstname: ' ', loyalty_unit },
    });
  }

  private openTransferPointsOk(dniUser: string, pointsTransfered: number): void {
    this.modals
      .show('white', {
        childComponent: TransferPointsOkComponent,
        parameters: { dniUser, pointsTransfered },
        enableCloseOut: true,
      })
      .pipe(filter(Boolean))
      .subscribe(() => void this.navigation.navigateRoot('/points-movement'));
  }

  private offerAnotherTry(end: PointsKept): void {
    this.modals
      .show('white', pointsKept)
      .pipe(filter(Boolean))
      .subscribe(() => this.transferPoints(end));
  }
}
