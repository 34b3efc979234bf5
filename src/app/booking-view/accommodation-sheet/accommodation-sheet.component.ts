import {
  afterNextRender,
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

/** Describes one seat or cabin, over the list in which it is chosen, for as long as it is there. */
@Component({
  selector: 'app-booking-modal-child-info',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './accommodation-sheet.component.html',
  styleUrl: './accommodation-sheet.component.scss',
})
export class AccommodationSheetComponent {
  /** Of some accommodations nothing is told but their names. */
  readonly dataChild = input<Partial<AccommodationProductContent>>();
  readonly dataProduct = input.required<AccommodationOffer>();
  readonly closeChildModal = output<void>();

  private readonly dialog = viewChild.required<ElementRef<HTMLDialogElement>>('dialog');

  protected readonly features = computed(() => this.dataChild()?.caracteristicas ?? []);
  protected readonly featuresHeading = computed(() => {
    const isSeat = this.dataProduct().butaca === YesNo.si;
    return `COMMON.MODALS.MODAL_CHILD_INFO.${isSeat ? 'TEXT_2' : 'TEXT_1'}`;
  });
  protected readonly picture = linkedSignal(() => this.dataChild()?.imagenProducto || noPicture);

  constructor() {
    afterNextRender(() => this.dialog().nativeElement.showModal());
  }

  protected close(): void {
    // By itself, so that the focus goes back to where it was.
    this.dialog().nativeElement.close();
    this.closeChildModal.emit();
  }

  protected pictureFailed(): void {
    this.picture.set(noPicture);
  }
}
