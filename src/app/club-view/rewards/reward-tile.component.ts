import { Component, input, output } from '@angular/core';
import type { ClubTexts } from '../../core/club/texts';
import { toldByClub } from '../../core/club/told-by-club';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { RewardPictureComponent } from './reward-picture.component';

/** A voucher or a product among others. All of it can be tapped; what is told of it stands between the tags. */
@Component({
  selector: 'app-reward-tile',
  imports: [RewardPictureComponent, SafePipe],
  template: `
    <button type="button" class="card tile" (click)="opened.emit()">
      <app-reward-picture [url]="image()" [class.old]="isOld()" />
      <span class="body">
        <span class="name strong" [innerHTML]="told(name()) | safe: 'html'"></span>
        <ng-content />
      </span>
    </button>
  `,
  styles: `
    :host {
      display: grid;
    }

    .tile {
      padding: 0;
      border: 0;
      text-align: start;
    }

    .name {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 4;
    }
  `,
})
export class RewardTileComponent {
  /** Markup of the club. */
  readonly name = input.required<ClubTexts>();
  readonly image = input<string>();
  readonly isOld = input(false);
  readonly opened = output<void>();

  protected readonly told = toldByClub();
}
