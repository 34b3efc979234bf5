import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type ClubTexts, inLanguage } from '../../core/club/texts';
import { currentLanguage } from '../../core/language/current-language';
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
      <h3 [innerHTML]="told() | safe: 'html'"></h3>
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
  private readonly translate = inject(TranslateService);

  /** Markup of the club. */
  readonly name = input.required<ClubTexts>();
  readonly image = input<string>();
  /** Whose it is. */
  readonly brand = input('');
  readonly isOld = input(false);

  protected readonly told = computed(() =>
    inLanguage(this.name(), currentLanguage(this.translate), 'es'),
  );
}
