/*
 * Upper part of a card: picture, brand and name, then whatever the parent puts inside. The name
 * arrives as texts of the club, is resolved by told and bound as HTML through SafePipe, while the
 * brand is shown as plain text.
 */
import { Component, input } from '@angular/core';
import type { ClubTexts } from '../../core/club/texts';
import { toldByClub } from '../../core/club/told-by-club';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { RewardPictureComponent } from './reward-picture.component';

/** What a voucher or a product is, at the head of its card. */
@Component({
  selector: 'app-reward-head',
  imports: [RewardPictureComponent, SafePipe],
  template: `
    <app-reward-picture [url]="image()" [class.old]="isOld()" />
    <div>
      <p class="small quiet">{{ brand() }}</p>
      <h3 [innerHTML]="told(name()) | safe: 'html'"></h3>
      <ng-content />
    </div>
  `,
  styles: `
    /* Lower on a low phone, where a code below it has to be seen too. */
    app-reward-picture {
      --picture: clamp(104px, 18vh, 160px);
    }

    div {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 6px;
      padding: 14px 16px 16px;
    }
  `,
})
export class RewardHeadComponent {
  /** Markup of the club. */
  readonly name = input.required<ClubTexts>();
  /**
   * Optional: without a picture, undefined is handed on to the picture component.
   */
  readonly image = input<string>();
  /** Whose it is. */
  readonly brand = input('');
  /**
   * Only puts the class old on the picture; the texts stay as they are.
   */
  readonly isOld = input(false);

  protected readonly told = toldByClub();
}
