import {
  afterNextRender,
  Component,
  DestroyRef,
  type ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Subscription } from 'rxjs';
import { PromotionCheckService } from '../../../booking/planning/promotion-check.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ConditionsErrorComponent } from './conditions-error.component';

/** Takes a promotion code into the search once the company has accepted it. */
@Component({
  selector: 'corvenna-promotional-code-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      closeId="close"
      [heading]="'COMMON.MODALS.MODAL_PROMO_CODE.TITLE' | translate"
      (closed)="close({})"
    >
      <form id="promotion" (submit)="$event.preventDefault(); onSave()">
        <label class="field" [class.invalid]="isInvalid()">
          <span>{{ 'COMMON.MODALS.MODAL_PROMO_CODE.PLACEHOLDER' | translate }}</span>
          <input
            #field
            id="promoCode"
            autocomplete="off"
            autocapitalize="characters"
            spellcheck="false"
            enterkeyhint="go"
            aria-describedby="promotion-error"
            [disabled]="!hasRoute"
            [value]="typed()"
            (input)="onChange(field.value)"
          />
        </label>
        <p class="field-error" id="promotion-error" aria-live="polite">
          @if (isInvalid()) {
            {{ 'COMMON.PROMO_ERROR' | translate }}
          }
        </p>
      </form>
      <button
        actions
        class="button"
        id="accept"
        form="promotion"
        [disabled]="!hasRoute || !typed().trim()"
      >
        {{ 'COMMON.MODALS.ACCEPT' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    input {
      text-transform: uppercase;
    }
  `,
})
export class PromotionalCodeComponent extends ModalBase<object> {
  private readonly searches = inject(NextTripPersService);
  private readonly promotions = inject(PromotionCheckService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  private readonly search = this.searches.nextTripPlanningActual;
  /** A code holds for some routes only. */
  protected readonly hasRoute = Boolean(this.search.codigoOrigen && this.search.codigoDestino);
  protected readonly typed = signal(this.search.promoCodeValue);
  protected readonly isInvalid = signal(false);
  private check = Subscription.EMPTY;

  constructor() {
    super();
    afterNextRender(() => this.field().nativeElement.focus());
  }

  protected onChange(text: string): void {
    this.typed.set(text);
    this.isInvalid.set(false);
  }

  protected onSave(): void {
    // The spinner takes a moment to lie over the button.
    if (!this.check.closed) return;
    const promoCodeValue = this.typed().trim().toUpperCase();
    this.check = this.loading
      .during(this.promotions.check(promoCodeValue))
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(({ promoCode, refusal }) => {
        const code = { promoCode, promoCodeValue };
        if (refusal) {
          this.modals.show('white', {
            childComponent: ConditionsErrorComponent,
            parameters: { code, textHtml: refusal.conditions },
          });
        } else if (promoCode) {
          this.searches.updateNextTripPlanning(code);
          this.close({});
        } else {
          this.isInvalid.set(true);
        }
      });
  }
}
