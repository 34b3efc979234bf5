import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AccommodationProductContent } from '../../core/content/accommodation-product-content';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { YesNo } from '../../booking/codes/booking-codes';
import type { AccommodationOffer } from '../../booking/planning/planning-day';

const noPicture = 'assets/images/not-found.png';

/** Describes one seat or cabin, over the list in which it is chosen. */
@Component({
  selector: 'app-booking-modal-child-info',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './accommodation-sheet.component.html',
  styleUrl: './accommodation-sheet.component.scss',
})
export class AccommodationSheetComponent {
  readonly showChildModal = input(false);
  /** Null leaves the last description on the sheet; an empty record describes nothing. */
  readonly dataChild = input<Partial<AccommodationProductContent> | null>(null);
  readonly dataProduct = input<AccommodationOffer | null>(null);
  /** False: the traveller has closed the sheet. */
  readonly closeChildModal = output<boolean>();

  private readonly dialog = viewChild.required<ElementRef<HTMLDialogElement>>('dialog');
  private readonly isShown = linkedSignal(() => this.showChildModal());

  protected readonly content = keepLast(this.dataChild, {});
  protected readonly offer = keepLast(this.dataProduct, null);
  protected readonly features = computed(() => this.content().caracteristicas ?? []);
  protected readonly featuresHeading = computed(() => {
    const isSeat = this.offer()?.butaca === YesNo.si;
    return `COMMON.MODALS.MODAL_CHILD_INFO.${isSeat ? 'TEXT_2' : 'TEXT_1'}`;
  });
  protected readonly picture = linkedSignal(() => this.content().imagenProducto || noPicture);

  constructor() {
    afterRenderEffect(() => {
      const dialog = this.dialog().nativeElement;
      if (!this.isShown()) dialog.close();
      else if (!dialog.open) dialog.showModal();
    });
  }

  protected close(): void {
    this.isShown.set(false);
    this.closeChildModal.emit(false);
  }

  protected pictureFailed(): void {
    this.picture.set(noPicture);
  }
}

function keepLast<Value>(source: () => Value | null, start: Value) {
  return linkedSignal<Value | null, Value>({
    source,
    computation: (value, previous) => value ?? previous?.value ?? start,
  });
}
