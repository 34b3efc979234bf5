import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { stillHere } from '../../core/utilities/page-left';
import { UpdatePaymentDataComponent } from '../../payment/change/update-payment-data.component';
import { type BookingUpdate, UtilityService } from '../../payment/change/utility.service';
import { backAndClose } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { PlainPricePipe } from '../../ui-kit/price/plain-price.pipe';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';
import { NewsComponent } from '../../ui-kit/spoken/news.component';
import { ChangesMadeService } from '../change-notices/changes-made.service';

/**
 * A page that changes one thing of a stored booking, from the form to "Changes made successfully":
 *
 *     <app-change-page
 *       [heading]="'ADD_FOOD.TITLE' | translate"
 *       [price]="price()"
 *       [isReady]="price() > 0"
 *       [change]="change"
 *     >
 *       … what can be changed …
 *     </app-change-page>
 *
 * What costs something is paid before it is saved. A change that is refused can be tried again, and one
 * that is left has changed nothing.
 */
@Component({
  selector: 'app-change-page',
  imports: [
    HeaderComponent,
    IonContent,
    NewsComponent,
    PlainPricePipe,
    RenderPricePipe,
    TranslatePipe,
    UpdatePaymentDataComponent,
  ],
  template: `
    <app-header [heading]="heading()" [options]="headerOptions" (buttonPressed)="back()" />
    <ion-content>
      <div class="page">
        @if (isPaying()) {
          <app-update-payment-data [(paymentMethod)]="method" (continuePaying)="save()" />
        }
        <div class="form" [hidden]="isPaying()"><ng-content /></div>
      </div>
    </ion-content>
    <footer class="foot">
      <button type="button" id="cancel" class="button second" (click)="back()">
        {{ 'EDIT_FOOD.CANCEL_BUTTON' | translate }}
      </button>
      @let cost = amountToPay();
      @if (cost !== undefined) {
        @let name = 'COMMON.TEXTS.TO_PAY' | translate;
        @let amount = isPlainPrice() ? (cost | plainPrice) : (cost | renderPrice);
        <p [class.paying]="isPaying()">
          <span class="small quiet">{{ name }}</span>
          <strong class="price">{{ amount }}</strong>
        </p>
        <app-news [text]="name + ' ' + amount" />
      }
      @if (!isPaying()) {
        @if (isReady() !== undefined) {
          <button
            type="button"
            class="button"
            [id]="confirmId()"
            [disabled]="!isReady() || updates.isBusy()"
            (click)="confirm()"
          >
            {{ 'EDIT_FOOD.CONFIRM' | translate }}
          </button>
        } @else {
          <div><ng-content select="[action]" /></div>
        }
      }
    </footer>
  `,
  styleUrl: './change-page.component.scss',
})
export class ChangePageComponent {
  protected readonly updates = inject(UtilityService);
  private readonly changesMade = inject(ChangesMadeService);
  private readonly reservations = inject(ReservationPersService);
  private readonly bookingDetail = inject(NavigateReserDataService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  readonly heading = input.required<string>();
  /**
   * Euros that the change costs, below 0 for what is cheaper than before. None where a change is only
   * saved, or as long as nobody knows.
   */
  readonly price = input<number>();
  /** Without cents where there are none. */
  readonly isPlainPrice = input(false, { transform: booleanAttribute });
  /**
   * Whether "Confirm" can be pressed. Undefined as long as something else comes first: the page's own
   * button, marked `action`, stands in its place.
   */
  readonly isReady = input.required<boolean | undefined>();
  readonly confirmId = input('confirm');
  /** Writes the change into the stores, which hold what is booked: called for every try. */
  readonly change = input<() => void>();
  /** What else the company is told, as seldom as a page needs it. `amount` where no price is shown. */
  readonly terms = input<Omit<BookingUpdate, 'method'>>({});
  /** For a page of several steps: goes one back, or answers false when it stands at the first one. */
  readonly stepBack = input<() => boolean>(() => false);

  /** The traveller has gone back from the payment to the form. */
  readonly paymentLeft = output<void>();

  /** Of what is cheaper nothing is given back. */
  protected readonly amountToPay = computed(() => {
    const price = this.price();
    return price && Math.max(0, price);
  });
  protected readonly isPaying = signal(false);
  protected readonly method = signal<PaymentMethodCode | undefined>(PaymentMethodCode.creditCard);
  protected readonly headerOptions = backAndClose;

  /** What "Confirm" does, for a page that asks before. */
  async confirm(): Promise<void> {
    if (this.amountToPay()) this.isPaying.set(true);
    else if (await this.changesMade.isWanted(this.price())) await this.save();
  }

  protected async save(): Promise<void> {
    const update = { amount: this.amountToPay(), ...this.terms(), method: this.method() };
    const isHere = stillHere(this.router);
    const startAgain = () => isHere() && this.startAgain();
    const tellSaved = this.changesMade.onceSaved();
    if (!(await this.updates.updateBooking(update, startAgain, this.change()))) return;
    this.isPaying.set(false);
    tellSaved().subscribe((isBackAtBooking) => {
      // Whatever the form still holds is booked: nobody is to send it twice.
      if (isBackAtBooking !== true) void this.leave();
    });
  }

  protected async back(): Promise<void> {
    if (this.updates.isBusy()) return;
    if (this.isPaying()) {
      this.isPaying.set(false);
      this.paymentLeft.emit();
    } else if (!this.stepBack()()) await this.leave();
  }

  /** With forms that hold what is booked now. Under its old address the kit would show the old page. */
  private startAgain(): void {
    const [path] = this.router.url.split(/[;?]/);
    const options = { replaceUrl: true, animated: false };
    void this.navigation.navigateForward([path, { since: Date.now() }], options);
  }

  private async leave(): Promise<void> {
    if (await this.navigation.pop()) return;
    // A link has opened the page, or it took the place of the menu.
    if (this.reservations.getModifyinbReservation().isModification) {
      this.bookingDetail.returnToBooking();
    } else {
      await this.navigation.navigateBack('/tabs');
    }
  }
}
