import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { finalize } from 'rxjs';
import { SavedDataService } from '../../core/club/saved-data.service';
import { optional } from '../../core/utilities/streams';
import { HeaderButton, type HeaderOptions } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent, type IconName } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';

/** A page of things that the club keeps for the member: the cards given to it, or what they are good for. */
@Component({
  selector: 'app-saved-list',
  imports: [HeaderComponent, IconComponent, IonContent, LoadFailureComponent, PlaceholderComponent],
  template: `
    <app-header [heading]="heading()" [options]="header" (buttonPressed)="pulse($event)" />
    <ion-content>
      <div class="page">
        @if (hasFailed()) {
          <app-load-failure
            heading="MY_ACCOUNT.SAVED_FAILED"
            [isSmall]="count() !== undefined"
            (retried)="load()"
          />
        }
        @if (count()) {
          <ng-content />
        } @else if (count() === 0) {
          <section class="card">
            <corvenna-icon class="ring" [name]="icon()" />
            <h2>{{ none() }}</h2>
            <p class="quiet">{{ invitation() }}</p>
          </section>
        } @else if (isLoading()) {
          <app-placeholder shape="rows" [count]="2" />
        }
        <button type="button" id="add" class="button" (click)="added.emit()">
          <corvenna-icon name="corvenna-plus" />
          {{ addText() }}
        </button>
      </div>
    </ion-content>
  `,
  styles: `
    /* Header and content stand in the page as if they were its own. */
    :host {
      display: contents;
    }

    section {
      display: grid;
      gap: 10px;
      justify-items: center;
      padding: 28px 20px;
      text-align: center;
    }
  `,
})
export class SavedListComponent {
  private readonly savedData = inject(SavedDataService);
  private readonly destroyRef = inject(DestroyRef);

  readonly heading = input.required<string>();
  /** How many cards there are; undefined until that is known. */
  readonly count = input.required<number | undefined>();
  readonly icon = input.required<IconName>();
  /** Said in place of cards: that there are none, and why it is worth adding one. */
  readonly none = input.required<string>();
  readonly invitation = input.required<string>();
  readonly addText = input.required<string>();
  readonly added = output();

  protected readonly header: HeaderOptions = { buttons: { back: true, plus: true, chat: true } };
  protected readonly isLoading = signal(false);
  protected readonly hasFailed = this.savedData.hasFailed;

  constructor() {
    this.load();
  }

  protected load(): void {
    this.isLoading.set(true);
    this.savedData
      .load()
      .pipe(
        optional('the saved data'),
        finalize(() => this.isLoading.set(false)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe();
  }

  protected pulse(button: HeaderButton): void {
    if (button === HeaderButton.plus) this.added.emit();
  }
}
