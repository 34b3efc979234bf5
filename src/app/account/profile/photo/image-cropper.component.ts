import { Component, input, signal, ViewEncapsulation } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ImageCropperComponent } from 'ngx-image-cropper';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';

/** Cuts a square out of the member's photo. Gives it as a data URL, or null. */
@Component({
  selector: 'app-image-cropper-modal',
  imports: [DialogComponent, ImageCropperComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'PERSONAL_DATA.TITLES.TITLE_9' | translate" (closed)="close(null)">
      <image-cropper
        output="base64"
        format="png"
        alignImage="left"
        [imageBase64]="photo()"
        [aspectRatio]="1"
        [roundCropper]="true"
        [cropperMinWidth]="smallest()"
        [style.--ratio]="ratio()"
        [onlyScaleDown]="true"
        (imageLoaded)="limit($event.original.size)"
        (imageCropped)="cropped.set($event.base64 ?? null)"
      />
      <ng-container actions>
        <button type="button" class="button" [disabled]="!cropped()" (click)="close(cropped())">
          {{ 'PERSONAL_DATA.BUTTONS.SAVE' | translate }}
        </button>
        <button type="button" class="button second" (click)="close(null)">
          {{ 'PERSONAL_DATA.BUTTONS.CANCEL' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
  // The cropper draws a photo as small as it is, which no finger could cut, and a tall one beyond the screen.
  styles: `
    image-cropper {
      --cropper-overlay-color: var(--ground);
      --cropper-outline-color: var(--veil);

      .ngx-ic-source-image {
        inline-size: min(100%, 56dvh * var(--ratio));
      }
    }
  `,
  encapsulation: ViewEncapsulation.None,
})
export class ImageCropperModalComponent extends ModalBase<string | null> {
  readonly photo = input.required<string>();

  /** In pixels of the photo. */
  protected readonly smallest = signal(0);
  /** Of the photo's width to its height. */
  protected readonly ratio = signal(1);
  protected readonly cropped = signal<string | null>(null);

  /** The square lies within the photo, however narrow that is. */
  protected limit({ width, height }: { readonly width: number; readonly height: number }): void {
    this.smallest.set(Math.min(128, width, height));
    this.ratio.set(width / height);
  }
}
