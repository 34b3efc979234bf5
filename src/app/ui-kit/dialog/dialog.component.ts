import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent, type IconName } from '../icon/icon.component';

let opened = 0;

/**
 * The frame of every dialog: its name, the way out, what it tells and what can be done.
 *
 *     <corvenna-dialog [heading]="'LOGIN.TITLE' | translate" (closed)="close(null)">
 *       <p>…</p>
 *       <button actions class="button" (click)="close(true)">…</button>
 *     </corvenna-dialog>
 *
 * The heading and the actions stay in sight while the rest scrolls.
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
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DialogComponent {
  readonly heading = input.required<string>();
  /** A picture above the heading. */
  readonly icon = input<IconName>();
  /** False for a notice that has to be answered: it has no close icon. */
  readonly closable = input(true);
  /** Of the close icon. */
  readonly closeId = input<string>();
  /** The close icon was tapped. */
  readonly closed = output<void>();

  protected readonly headingId = `dialog-heading-${++opened}`;
}
