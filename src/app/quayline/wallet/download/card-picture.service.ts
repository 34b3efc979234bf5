/*
 * Turns a card into a PNG and opens it with the device. open() shows the loading state, saves the
 * picture and reports failures; take() draws CardPictureComponent off to the side, photographs it
 * and clears it away whatever happens.
 */
import {
  ApplicationRef,
  createComponent,
  EnvironmentInjector,
  inject,
  Service,
} from '@angular/core';
import { from, lastValueFrom } from 'rxjs';
import { Documents } from '../../../core/device/documents';
import { LoadingService } from '../../../core/messages/loading.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { GeneralErrorService } from '../../../ui-kit/errors/general-error.service';
import { CardPictureComponent } from './card-picture.component';

const PNG = 'image/png';

/** Takes a card out of the app: as a picture, which the phone's own apps keep or pass on. */
@Service()
export class CardPictureService {
  private readonly application = inject(ApplicationRef);
  private readonly environmentInjector = inject(EnvironmentInjector);
  private readonly documents = inject(Documents);
  private readonly loading = inject(LoadingService);
  private readonly generalError = inject(GeneralErrorService);

  async open(card: QuaylineCard, validUntil: string): Promise<void> {
    const taken$ = this.loading.during(from(this.take(card, validUntil)));
    try {
      // Without a default, a stream that ends with no value would reject; null, also possible from
      // toBlob, just opens nothing.
      const picture = await lastValueFrom(taken$, { defaultValue: null });
      // Each takes the place of the one before.
      if (picture) await this.documents.open(await this.documents.save('image', picture), PNG);
    } catch (error) {
      console.warn('Without the picture of a card:', error);
      await this.generalError.show();
    }
  }

  private async take(card: QuaylineCard, validUntil: string): Promise<Blob | null> {
    // Loaded at the first use, so that the library doesn't weigh on the start of the app.
    const { toBlob } = await import('html-to-image');
    const { environmentInjector } = this;
    const drawn = createComponent(CardPictureComponent, { environmentInjector });
    // Both inputs are required, so they must be set before the first change detection reads them.
    drawn.setInput('card', card);
    drawn.setInput('validUntil', validUntil);
    const stage = document.createElement('div');
    stage.className = 'unseen';
    stage.append(drawn.location.nativeElement as Element);
    // The element has to be in the document, as the styles to be copied are computed only there.
    document.body.append(stage);
    // Attached, the view is also checked in later rounds while the picture is being taken.
    this.application.attachView(drawn.hostView);
    // Draws the contents now; otherwise the picture could be taken of an empty host.
    drawn.changeDetectorRef.detectChanges();
    try {
      // Three pixels for each CSS pixel: the 360px sheet comes out 1080 pixels wide. The await
      // keeps the element in place until the picture is done.
      return await toBlob(drawn.location.nativeElement as HTMLElement, { pixelRatio: 3 });
    } finally {
      drawn.destroy();
      stage.remove();
    }
  }
}
