import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ShipSheet } from '../../../core/content/contents';
import { LiferayService } from '../../../core/content/liferay.service';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { SlidesComponent } from '../../../ui-kit/slides/slides.component';
import { SpinnerComponent } from '../../../ui-kit/spinner/spinner.component';
import { shipServices } from './ship-services';

/** The ship of a crossing: how it looks, how large and fast it is and what there is on board. */
@Component({
  selector: 'app-modal-ship',
  imports: [DialogComponent, IconComponent, SpinnerComponent, SlidesComponent, TranslatePipe],
  templateUrl: './ship-sheet.component.html',
  styleUrl: './ship-sheet.component.scss',
})
export class ShipSheetComponent extends ModalBase<object> implements OnInit {
  private readonly contents = inject(LiferayService);

  /** Path of the ship's content. */
  readonly url = input.required<string>();

  protected readonly texts = 'ACCOMMODATION.MODAL_SHIP.';
  /** Null when nothing is told of the ship, undefined until that is known. */
  protected readonly ship = signal<ShipSheet | null | undefined>(undefined);
  protected readonly pictures = computed(() =>
    this.ship()?.['imgs-cabecera'].map(
      ({ imagen, imagenB64 }) => imagenB64 ?? this.contents.liferayDomain + imagen,
    ),
  );
  protected readonly services = computed(() => {
    const ship = this.ship();
    return ship ? shipServices(ship) : [];
  });

  ngOnInit(): void {
    // Goes on when the sheet is closed: its pictures are still to be kept for a time without network.
    this.contents.getGenericScreenContentBoat(this.url()).subscribe({
      next: (ship) => this.ship.update((shown) => shown ?? ship),
      error: (error: unknown) => {
        this.close({});
        throw error;
      },
    });
  }
}
