import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { ShipSheet } from '../../../core/content/contents';
import { LiferayService } from '../../../core/content/liferay.service';
import { loggable } from '../../../core/errors/loggable';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent, type IconName } from '../../../ui-kit/icon/icon.component';
import { SlidesComponent } from '../../../ui-kit/slides/slides.component';
import { SpinnerComponent } from '../../../ui-kit/spinner/spinner.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { shipServices } from './ship-services';

interface Figure {
  readonly icon: IconName;
  readonly name: string;
  readonly value: string | number | undefined;
}

/** The ship of a crossing: how it looks, how large and fast it is and what there is on board. */
@Component({
  selector: 'app-modal-ship',
  imports: [
    DialogComponent,
    IconComponent,
    LoadFailureComponent,
    SpinnerComponent,
    SlidesComponent,
    TranslatePipe,
  ],
  templateUrl: './ship-sheet.component.html',
  styleUrl: './ship-sheet.component.scss',
})
export class ShipSheetComponent extends ModalBase<object> implements OnInit {
  private readonly contents = inject(LiferayService);
  private readonly translate = inject(TranslateService);

  /** Path of the ship's content. */
  readonly url = input.required<string>();

  protected readonly texts = 'ACCOMMODATION.MODAL_SHIP.';
  /** Null when nothing is told of the ship, undefined until that is known. */
  protected readonly ship = signal<ShipSheet | null | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  protected readonly pictures = computed(() =>
    this.ship()?.['imgs-cabecera'].map(
      ({ imagen, imagenB64 }) => imagenB64 ?? this.contents.liferayDomain + imagen,
    ),
  );
  /** As many as the editors have told. */
  protected readonly figures = computed(() => {
    const ship = this.ship();
    const wordFor = (key: string) => this.translate.instant(this.texts + key);
    const knots = ship?.velocidadBuque;
    const figures: readonly Figure[] = [
      { icon: 'corvenna-ship-eslora', name: 'ESLORA', value: ship?.esloraBuque },
      { icon: 'corvenna-ship-person', name: 'PERSONS', value: ship?.capacidadPersonas },
      { icon: 'corvenna-ship-manga', name: 'MANGA', value: ship?.mangaBuque },
      { icon: 'corvenna-ship-vehicle', name: 'VEHICLES', value: ship?.capacidadVehiculos },
      {
        icon: 'corvenna-ship-velocidad',
        name: 'VELOCITY',
        value: knots && `${knots} ${wordFor('NUDOS')}`,
      },
      {
        icon: 'corvenna-ship-natural-gas',
        name: 'COMBUSTIBLE',
        value: ship?.usaGNL === undefined ? undefined : wordFor(ship.usaGNL ? 'GAS_NATU' : 'OTRO'),
      },
    ];
    return figures.filter(({ value }) => value !== undefined);
  });
  protected readonly services = computed(() => {
    const ship = this.ship();
    return ship ? shipServices(ship) : [];
  });

  ngOnInit(): void {
    this.load();
  }

  protected load(): void {
    this.hasFailed.set(false);
    // Goes on when the sheet is closed: its pictures are still to be kept for a time without network.
    this.contents.getGenericScreenContentBoat(this.url()).subscribe({
      next: (ship) => this.ship.update((shown) => shown ?? ship),
      error: (error: unknown) => {
        console.warn('Without the sheet of a ship:', loggable(error));
        this.hasFailed.set(true);
      },
    });
  }
}
