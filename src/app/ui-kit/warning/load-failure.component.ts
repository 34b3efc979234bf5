import { Component, computed, ElementRef, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { NetworkService } from '../../core/device/network.service';
import { comesOnTop } from '../../core/utilities/on-screen';
import { WarningComponent } from './warning.component';

/**
 * Says that something couldn't be loaded. It is tried again with a tap, or once the network is back and the
 * traveller stands before it.
 */
@Component({
  selector: 'app-load-failure',
  imports: [TranslatePipe, WarningComponent],
  template: `
    @if (isSmall()) {
      <div class="notice bad">
        <p>{{ told() | translate }}</p>
        <button type="button" class="button text small" (click)="tryAgain()">
          {{ retry | translate }}
        </button>
      </div>
    } @else {
      <app-warning icon="corvenna-warning" [heading]="told() | translate">
        @if (network.isOffline()) {
          <p>{{ 'COMMON.OFFLINE.TEXT' | translate }}</p>
        }
        <ng-content />
        <button type="button" class="button" (click)="tryAgain()">{{ retry | translate }}</button>
      </app-warning>
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class LoadFailureComponent {
  protected readonly network = inject(NetworkService);
  protected readonly retry = 'COMMON.MODALS.ERROR_CODE.RETRY';

  /** Key of what is missing, where the page doesn't tell it. */
  readonly heading = input('');
  /** Beside what was there before. */
  readonly isSmall = input(false);
  readonly retried = output();

  protected readonly told = computed(
    () =>
      this.heading() ||
      (this.network.isOffline() ? 'COMMON.OFFLINE.TITLE' : 'COMMON.MESSAGE_ERRORS.ERROR_1'),
  );

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    this.network.returned$
      .pipe(
        switchMap(() => comesOnTop(element)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.retried.emit());
  }

  protected tryAgain(): void {
    void this.network.check();
    this.retried.emit();
  }
}
