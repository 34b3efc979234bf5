/*
 * Frames a page of saved things with a header, a failure notice, the projected cards and a button
 * to add one. It starts the load in SavedDataService but keeps no result: the page around it
 * derives the cards from that service and passes in their number. That number picks the view:
 * above 0 the cards, 0 the text for an empty list, undefined the placeholder while loading.
 */
import { Component, DestroyRef, inject, input, signal, type Type } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { finalize } from 'rxjs';
import { SavedDataService } from '../../core/club/saved-data.service';
import { optional } from '../../core/utilities/streams';
import type { ModalBase } from '../../ui-kit/dialog/modal-base';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderButton, type HeaderOptions } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent, type IconName } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';

/** A page of things that the club keeps for the member: the cards given to it, or what they are good for. */
@Component({
  selector: 'app-saved-list',
  imports: [
    HeaderComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    PlaceholderComponent,
    TranslatePipe,
  ],
  template: `
    <app-header
      [heading]="texts() + 'TITLE' | translate"
      [options]="header"
      (buttonPressed)="pulse($event)"
    />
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
            <h2>{{ texts() + none() | translate }}</h2>
            <p class="quiet">{{ texts() + 'CREATE' | translate }}</p>
          </section>
        } @else if (isLoading()) {
          <app-placeholder shape="rows" [count]="2" />
        }
        <button type="button" id="add" class="button" (click)="add()">
          <corvenna-icon name="corvenna-plus" />
          {{ texts() + 'ADD' | translate }}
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
  private readonly modals = inject(ModalService);
  private readonly destroyRef = inject(DestroyRef);

  /** Where the texts of the page begin. */
  readonly texts = input.required<string>();
  /** Ends the key of the one that says that there is nothing yet. */
  readonly none = input.required<string>();
  readonly icon = input.required<IconName>();
  /** How many cards there are; undefined until that is known. */
  readonly count = input.required<number | undefined>();
  /** Asks for what is added. */
  readonly form = input.required<Type<ModalBase<void>>>();

  protected readonly header: HeaderOptions = { buttons: { back: true, plus: true, chat: true } };
  protected readonly isLoading = signal(false);
  /**
   * This is the service's own signal, so the notice follows what the service reports. If a load
   * fails while count is already known, the notice is small and the cards stay below it.
   */
  protected readonly hasFailed = this.savedData.hasFailed;

  /**
   * Loading can start this early because load reads none of the required inputs, which have no
   * value yet in the constructor.
   */
  constructor() {
    this.load();
  }

  /**
   * Runs on creation and again on each retry. finalize resets isLoading on success, on failure and
   * when the page is left, so the placeholder can't get stuck. takeUntilDestroyed stands last so
   * that it ends the whole chain, and it is given destroyRef because a retry runs outside an
   * injection context, where it couldn't find one itself.
   */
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

  /**
   * No item is passed along. A form built on SavedItemForm takes that as something new and offers
   * no button to remove it.
   */
  protected add(): void {
    this.modals.show('white', { childComponent: this.form(), cssClass: 'modal-100' });
  }

  /**
   * The plus in the header does the same as the button below the cards; other buttons are ignored
   * here.
   */
  protected pulse(button: HeaderButton): void {
    if (button === HeaderButton.plus) this.add();
  }
}
