import { Component, input, type Type } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { IconName } from '../icon/icon.component';
import { DialogComponent } from './dialog.component';
import { ModalBase } from './modal-base';
import type { ModalShowOptions } from './modal.service';

/** A dialog that is only a heading, texts and buttons. All texts are keys. */
export interface Notice<Answer> {
  /** The name of its element, by which the company's tools find it. */
  readonly selector: string;
  readonly icon?: IconName;
  readonly heading: string;
  readonly texts?: readonly string[];
  /** What the texts have to fill in. */
  readonly values?: Readonly<Record<string, unknown>>;
  readonly buttons: readonly NoticeButton<Answer>[];
  /** What the close icon answers. Without it the notice has no such icon. */
  readonly closeAnswer?: Answer;
  /** What the phone's back key answers, for an opener that can't go on without an answer. */
  readonly backAnswer?: Answer;
}

interface NoticeButton<Answer> {
  readonly text: string;
  readonly answer: Answer;
  /** Beside the button that most will tap. */
  readonly look?: 'second' | 'text';
  readonly id?: string;
}

/**
 *     export const maximumHeight = notice({ selector: 'app-maximum-height', heading: …, buttons: … });
 *
 *     modals.show('white', maximumHeight).subscribe((answer) => …);
 */
export function notice<Answer>(told: Notice<Answer>): ModalShowOptions<NoticeComponent<Answer>> {
  return {
    childComponent: NoticeComponent as Type<NoticeComponent<Answer>>,
    selector: told.selector,
    parameters: { notice: told },
  };
}

@Component({
  selector: 'corvenna-notice',
  imports: [DialogComponent, TranslatePipe],
  template: `
    @let told = notice();
    <corvenna-dialog
      [icon]="told.icon"
      [heading]="told.heading | translate: told.values"
      [closable]="told.closeAnswer !== undefined"
      (closed)="close(told.closeAnswer!)"
    >
      @for (text of told.texts; track text) {
        <p class="quiet">{{ text | translate: told.values }}</p>
      }
      <ng-container actions>
        @for (button of told.buttons; track button.text) {
          <button
            type="button"
            class="button"
            [class]="button.look"
            [attr.id]="button.id"
            (click)="close(button.answer)"
          >
            {{ button.text | translate }}
          </button>
        }
      </ng-container>
    </corvenna-dialog>
  `,
})
class NoticeComponent<Answer> extends ModalBase<Answer> {
  readonly notice = input.required<Notice<Answer>>();

  override onBackKey(): boolean {
    const { backAnswer } = this.notice();
    if (backAnswer !== undefined) this.close(backAnswer);
    return backAnswer !== undefined;
  }
}
