import { Component, DestroyRef, ElementRef, inject, input } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { BackKeyService } from '../../core/device/back-key.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Heads a screen of the side menu and leads back to the first one. */
@Component({
  selector: 'app-menu-back',
  imports: [IconComponent],
  template: `
    <button type="button" (click)="screens.popToRoot()">
      <corvenna-icon name="corvenna-header-back" />
      <h2>{{ title() }}</h2>
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: 8px;
      min-block-size: 44px;
      padding: 0;
      border: 0;
      background: none;
      text-align: start;
    }
  `,
})
export class MenuBackComponent {
  protected readonly screens = inject(IonNav);

  readonly title = input.required<string>();

  constructor() {
    // The kit would close the whole menu.
    const release = inject(BackKeyService).holdAsDialog({
      element: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement,
      answer: () => this.screens.popToRoot(),
    });
    inject(DestroyRef).onDestroy(release);
  }
}
