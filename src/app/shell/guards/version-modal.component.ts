import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { DevicePlatform } from '../../core/device/device-info';
import { DeviceService } from '../../core/device/device.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';

export const UpdateVersionMode = {
  update: 'update',
  /** Closed for maintenance. */
  block: 'block',
  updateClose: 'update-close',
  /** Needed before any page opens. */
  forceUpdate: 'force-update',
} as const;
export type UpdateVersionMode = (typeof UpdateVersionMode)[keyof typeof UpdateVersionMode];

const update = {
  message: 'COMMON.MODALS.MODAL_UPDATE_VERSION.TITLE',
  button: 'COMMON.MODALS.MODAL_UPDATE_VERSION.DOWNLOAD',
};
const texts: Record<UpdateVersionMode, typeof update> = {
  update,
  'update-close': update,
  block: {
    message: 'COMMON.MODALS.MODAL_UPDATE_VERSION.BLOCK_TITLE',
    button: 'COMMON.MODALS.MODAL_UPDATE_VERSION.BLOCK_BUTTON',
  },
  'force-update': {
    message: 'COMMON.MODALS.MODAL_UPDATE_VERSION.FORCE_UPDATE_TEXT',
    button: 'COMMON.MODALS.MODAL_UPDATE_VERSION.FORCE_UPDATE_BUTTON',
  },
};

/** This version has to go, or the app is closed: one way out, to the store or the web site. */
@Component({
  selector: 'app-version-app-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'COMMON.MODALS.MODAL_UPDATE_VERSION.FORCE_UPDATE_TITLE' | translate"
      [closable]="false"
    >
      <p class="quiet">{{ texts().message | translate }}</p>
      <ng-container actions>
        <button type="button" class="button" (click)="open()">
          {{ texts().button | translate }}
        </button>
        @if (canLeave()) {
          <button type="button" class="button second" (click)="modalLeave()">
            {{ 'COMMON.MODALS.MODAL_UPDATE_VERSION.CLOSE' | translate }}
          </button>
        }
      </ng-container>
    </corvenna-dialog>
  `,
})
export class VersionAppModalComponent extends ModalBase<object> {
  private readonly configuration = inject(AppConfigurationService);
  private readonly device = inject(DeviceService);

  readonly mode = input.required<UpdateVersionMode>();

  protected readonly texts = computed(() => texts[this.mode()]);
  protected readonly canLeave = computed(() => this.mode() === UpdateVersionMode.updateClose);

  /** The notice stays: after most of them there is no way on but a new start of the app. */
  protected open(): void {
    window.open(this.wayOut(), '_blank');
  }

  protected modalLeave(): void {
    this.close({});
  }

  override isMandatory(): boolean {
    return !this.canLeave();
  }

  private wayOut(): string {
    if (this.mode() === UpdateVersionMode.block) return this.configuration.get('corvennaApiDomain');
    const onApple = this.device.getPlatformByDefault() === DevicePlatform.ios;
    return this.configuration.get(onApple ? 'urlStoreIOS' : 'urlStoreAndroid');
  }
}
