import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { DevicePlatform } from '../../core/device/device-info';
import { DeviceService } from '../../core/device/device.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from './modal-base';

export const UpdateVersionMode = {
  update: 'update',
  /** Closed for maintenance. */
  block: 'block',
  updateClose: 'update-close',
  /** Needed before any page opens. */
  forceUpdate: 'force-update',
} as const;
export type UpdateVersionMode = (typeof UpdateVersionMode)[keyof typeof UpdateVersionMode];

const texts = {
  update: ['TITLE', 'DOWNLOAD'],
  'update-close': ['TITLE', 'DOWNLOAD'],
  block: ['BLOCK_TITLE', 'BLOCK_BUTTON'],
  'force-update': ['FORCE_UPDATE_TEXT', 'FORCE_UPDATE_BUTTON'],
} as const satisfies Record<UpdateVersionMode, readonly [message: string, button: string]>;

/** This version has to go, or the app is closed: one way out, to the store or the web site. */
@Component({
  selector: 'app-version-app-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="key('FORCE_UPDATE_TITLE') | translate" [closable]="false">
      <p class="quiet">{{ key(texts()[0]) | translate }}</p>
      <ng-container actions>
        <button type="button" class="button" (click)="open()">
          {{ key(texts()[1]) | translate }}
        </button>
        @if (canLeave()) {
          <button type="button" class="button second" (click)="modalLeave()">
            {{ key('CLOSE') | translate }}
          </button>
        }
      </ng-container>
    </corvenna-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VersionAppModalComponent extends ModalBase<object> {
  private readonly configuration = inject(AppConfigurationService);
  private readonly device = inject(DeviceService);

  readonly mode = input.required<UpdateVersionMode>();

  protected readonly texts = computed(() => texts[this.mode()]);
  protected readonly canLeave = computed(() => this.mode() === UpdateVersionMode.updateClose);

  protected key(name: string): string {
    return `COMMON.MODALS.MODAL_UPDATE_VERSION.${name}`;
  }

  /** The notice stays: after most of them there is no way on but a new start of the app. */
  protected open(): void {
    window.open(this.wayOut(), '_blank');
  }

  protected modalLeave(): void {
    this.close({});
  }

  override onBackKey(): boolean {
    return !this.canLeave();
  }

  private wayOut(): string {
    if (this.mode() === UpdateVersionMode.block) return this.configuration.get('corvennaApiDomain');
    const onApple = this.device.getPlatformByDefault() === DevicePlatform.ios;
    return this.configuration.get(onApple ? 'urlStoreIOS' : 'urlStoreAndroid');
  }
}
