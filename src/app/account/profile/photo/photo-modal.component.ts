import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoLibrary } from '../../../core/device/photo-library';
import { smallPicture } from '../../../core/utilities/data-url';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { GeneralErrorService } from '../../../ui-kit/errors/general-error.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** The club shows photos no larger, and carries them in every record of the member. */
const PHOTO_SIZE = 150;

/** Gives a new photo as a data URL, or an empty text for none; "edit" to cut out a part of the present one. */
@Component({
  selector: 'app-photo-modal',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'PERSONAL_DATA.TITLES.TITLE_8' | translate" (closed)="close(null)">
      <div>
        <button type="button" class="row" (click)="addPhotoToGallery()">
          <corvenna-icon name="corvenna-camera-yellow" />
          <span class="grow">
            {{ texts + 'TEXT_33' | translate }}
            <span class="small quiet">{{ texts + 'TEXT_14' | translate }}</span>
          </span>
        </button>
        @if (!defaultPhoto()) {
          <button type="button" class="row" (click)="close('edit')">
            <corvenna-icon name="corvenna-update-pencil" />
            {{ texts + 'TEXT_34' | translate }}
          </button>
        }
        <button type="button" class="row" (click)="close({ photo: '' })">
          <corvenna-icon name="corvenna-Trash-red" />
          {{ 'PERSONAL_DATA.BUTTONS.DELETE_PHOTO' | translate }}
        </button>
      </div>
    </corvenna-dialog>
  `,
  styles: `
    .row > .grow > span {
      display: block;
    }
  `,
})
export class PhotoModalComponent extends ModalBase<{ readonly photo: string } | 'edit' | null> {
  private readonly library = inject(PhotoLibrary);
  private readonly generalError = inject(GeneralErrorService);

  /** Whether the member has no photo yet. */
  readonly defaultPhoto = input.required<boolean>();

  protected readonly texts = 'PERSONAL_DATA.TEXTS.';

  protected async addPhotoToGallery(): Promise<void> {
    const chosen = await this.library.choose();
    if (!chosen) return;
    try {
      this.close({ photo: await smallPicture(chosen, PHOTO_SIZE) });
    } catch {
      // Not every file that calls itself a picture is one.
      await this.generalError.show();
    }
  }
}
