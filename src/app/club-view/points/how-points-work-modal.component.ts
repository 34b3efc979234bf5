/*
 * Dialog that explains points in up to two tabs, each filled from a list that the editors keep.
 * Both lists are loaded by one resource, and the tabs, the shown tab and the rows are all derived
 * from it, so a reload refreshes them together. The template tries the rows first, then the
 * failure with its retry, then the note that there is nothing, and last the placeholder for the
 * time of loading.
 */
import { Component, computed, inject, linkedSignal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { forkJoin } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { LiferayService } from '../../core/content/liferay.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { TabStripComponent } from '../../ui-kit/tab-strip/tab-strip.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';

const texts = 'COMMON.MODALS.MODAL_HOW_POINTS_WORK.';
/**
 * The ids are also the keys of the loaded value, so the two have to be changed together. The order
 * here is the order of the tabs and decides which one is shown first.
 */
const allTabs = [
  { id: 'winmore', text: texts + 'HEADER' },
  { id: 'work', text: texts + 'WORK' },
] as const;

/** How points are earned, and what becomes of them, in the words of the editors. */
@Component({
  selector: 'app-how-points-work-modal',
  imports: [
    DialogComponent,
    LoadFailureComponent,
    PlaceholderComponent,
    TabStripComponent,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog [heading]="texts + 'TITLE' | translate" (closed)="close({})">
      @if (tabs().length > 1) {
        <app-tab-strip above [tabs]="tabs()" [(shown)]="tab" />
      }
      @if (explanations(); as explanations) {
        <ul class="card points">
          @for (one of explanations; track $index) {
            <li>
              <p>
                <strong>{{ one.text }}</strong>
                <span class="quiet">{{ one.subText }}</span>
              </p>
            </li>
          }
        </ul>
      } @else if (contents.error()) {
        <app-load-failure (retried)="contents.reload()" />
      } @else if (contents.hasValue()) {
        <p class="quiet">{{ 'ACCOMMODATION.NOT_AVAILABLE' | translate }}</p>
      } @else {
        <app-placeholder shape="rows" />
      }
    </corvenna-dialog>
  `,
  styles: `
    p {
      display: grid;
      gap: 4px;
    }
  `,
})
export class HowPointsWorkModalComponent extends ModalBase<object> {
  private readonly editors = inject(LiferayService);
  private readonly paths = inject(AppConfigurationService).get('liferay').points;

  protected readonly texts = texts;
  protected readonly contents = rxResource({
    // forkJoin answers once both requests are complete. If one fails the whole resource is in
    // error, and the retry asks for both again.
    stream: () =>
      forkJoin({
        winmore: this.editors.getPoints(this.paths.niveles),
        work: this.editors.getPoints(this.paths.retos),
      }),
  });
  /** Until they are known, both. What the editors have taken away has no tab. */
  protected readonly tabs = computed(() =>
    allTabs.filter(({ id }) => !this.contents.hasValue() || this.contents.value()[id]),
  );
  /**
   * Writable for the tab strip, yet set anew whenever the tabs are recomputed. If only the second
   * list has come, the tabs shrink from two to one and this moves from winmore to work; with no
   * tab left it is undefined.
   */
  protected readonly tab = linkedSignal(() => this.tabs()[0]?.id);
  /** The page has room for four; the editors may have written more. */
  protected readonly explanations = computed(() => {
    const tab = this.tab();
    // The order matters: reading the value of a resource in the error state throws, so hasValue
    // has to be asked first. Undefined sends the template on to its other branches.
    return this.contents.hasValue() && tab
      ? this.contents.value()[tab]?.items.slice(0, 4)
      : undefined;
  });
}
