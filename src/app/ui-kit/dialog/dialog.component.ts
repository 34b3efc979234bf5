import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent, type IconName } from '../icon/icon.component';
import { ModalHostBase } from './modal-host.component';

let opened = 0;

/**
 * The frame of every dialog: its name, the way out, what it tells and what can be done.
 *
 *     <corvenna-dialog [heading]="'LOGIN.TITLE' | translate" (closed)="close(null)">
 *       <p>…</p>
 *       <button actions class="button" (click)="close(true)">…</button>
 *     </corvenna-dialog>
 *
 * The heading and the actions stay in sight while the rest scrolls. What is given with `above` does too,
 * below the heading. A dialog that fills the screen (`modal-100`) looks like a page.
 */
@Component({
  selector: 'corvenna-dialog',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './dialog.component.html',
  styleUrl: './dialog.component.scss',
  host: {
    role: 'dialog',
    'aria-modal': 'true',
    tabindex: '-1',
    '[attr.aria-labelledby]': 'headingId',
    '[class.full]': 'isFull()',
  },
})
export class DialogComponent {
  readonly heading = input.required<string>();
  /** A picture above the heading. */
  readonly icon = input<IconName>();
  /** Where it fills the screen, what it holds lies on a card; for contents that bring none of their own. */
  readonly onCard = input(false, { transform: booleanAttribute });
  /** False for a notice that has to be answered: it has no close icon. */
  readonly closable = input(true);
  /** Of the close icon. */
  readonly closeId = input<string>();
  /** The close icon was tapped. */
  readonly closed = output<void>();

  protected readonly warnings: readonly IconName[] = ['corvenna-exclamacion', 'corvenna-warning'];
  private readonly box = inject(ModalHostBase, { optional: true })?.cssClass;
  protected readonly isFull = computed(() => Boolean(this.box?.().includes('modal-100')));
  protected readonly headingId = `dialog-heading-${++opened}`;
}
