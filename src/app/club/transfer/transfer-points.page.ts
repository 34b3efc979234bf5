/*
 * Collects a document and a number of points, has the member confirm with a code, then spends the
 * points as a transfer. `transferPoints` checks the form, waits for the code and hands
 * SpendingEndService the promise of the running transfer. `transfer` tries the forms of the
 * document that `writtenDocuments` gives, one after another. The balance is refreshed on entering
 * the page and after a pause.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom, map } from 'rxjs';
import { writtenDocuments } from '../../booking-view/person/tidy-document';
import { CodeQuestionService } from '../../club-view/code-entry/code-question.service';
import { PointsMemberComponent } from '../../club-view/points/points-member.component';
import { SpendingEndService } from '../../club-view/points/spending-end.service';
import { UnclearPointsComponent } from '../../club-view/points/unclear-points.component';
import { OtpReference } from '../../core/club/code-confirm.service';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { PointsSpendingService } from '../../core/club/points-spending.service';
import type { SpendingEnd } from '../../core/club/spending';
import { afterPause } from '../../core/device/pause.service';
import { documentIdRules } from '../../core/validators/document-validators';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { HeaderButton, type HeaderOptions } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { inCapitals, TidyTextDirective } from '../../ui-kit/tidy-text/tidy-text.directive';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';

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
  private readonly ends = inject(SpendingEndService);
  protected readonly points = inject(PointsBalanceService);
  protected readonly spending = inject(PointsSpendingService);

  protected readonly texts = 'TRANSFER_POINTS.';
  protected readonly header: HeaderOptions = {
    buttons: { back: true, chat: true },
    disabledBackNavigation: true,
  };
  protected readonly inCapitals = inCapitals;
  /**
   * The points stay text while they are typed: digits only, nine at most, so 999999999 is the
   * largest number that `Number` has to turn.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    documentId: ['', documentIdRules],
    points: ['', [Validators.required, Validators.maxLength(9), Validators.pattern(/^\d+$/)]],
  });
  /**
   * Undefined until the first status change, since `statusChanges` tells nothing on subscribing;
   * that counts as not complete.
   */
  protected readonly isComplete = toSignal(
    this.form.statusChanges.pipe(map((status) => status === 'VALID')),
  );

  constructor() {
    afterPause().subscribe(() => this.points.refresh());
  }

  ionViewWillEnter(): void {
    this.points.refresh();
  }

  protected async transferPoints(): Promise<void> {
    // While `unclear()` holds something, no code is asked for and nothing is spent.
    if (this.form.invalid || this.spending.unclear()) return;
    // Read before the wait for the code, so a change in the form meanwhile does not alter what is
    // sent.
    const { documentId, points } = this.form.getRawValue();
    // Without the default, `firstValueFrom` would reject when the question ends without an answer;
    // so it counts as a no.
    const isConfirmed = await firstValueFrom(this.codes.confirm(OtpReference.transfer), {
      defaultValue: false,
    });
    if (isConfirmed) await this.ends.tell(this.transfer(documentId, Number(points)));
  }

  private async transfer(typed: string, points: number): Promise<SpendingEnd | undefined> {
    let end: SpendingEnd | undefined;
    // One at a time, since asking for several forms at once could give the points twice. If the
    // first is refused and the second is not, the end of the second is returned.
    for (const receiver of writtenDocuments(typed)) {
      // Kept in a constant because the check below compares by identity: an equal object made anew
      // would not match.
      const transfer = { kind: 'transfer', receiver, points } as const;
      end = await this.spending.spend(transfer);
      // What is told may be the end of something earlier: then nobody was asked for this receiver.
      if (end?.spending !== transfer || end.state !== 'refused') return end;
    }
    // Reached when each form was refused, with the last refusal, or with undefined when there was
    // no form to try.
    return end;
  }

  protected navigate(button: HeaderButton): void {
    if (button === HeaderButton.back) void this.navigation.navigateBack('/tabs/my-account');
  }
}
