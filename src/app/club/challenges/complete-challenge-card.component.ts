import { Component, computed, inject, input, output } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { inLanguage } from '../../core/club/texts';
import { currentLanguage } from '../../core/language/current-language';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { ChallengeTimesComponent } from './challenge-times.component';

/** A challenge that the member has met, or that is over. All of the card can be tapped. */
@Component({
  selector: 'app-complete-challenge-card',
  imports: [ChallengeTimesComponent, IconComponent, SafePipe],
  template: `
    <button type="button" class="card done" (click)="opened.emit()">
      <corvenna-icon class="ring" name="corvenna-completed-challenge" />
      <span>
        <span [innerHTML]="title() | safe: 'html'"></span>
        <app-challenge-times [challenge]="challenge()" />
      </span>
    </button>
  `,
  styleUrl: './challenge-card.scss',
})
export class CompleteChallengeCardComponent {
  private readonly translate = inject(TranslateService);

  readonly challenge = input.required<LoyaltyCommunication>();
  readonly opened = output();

  protected readonly title = computed(() =>
    inLanguage(this.challenge().content.item_ld, currentLanguage(this.translate), 'es'),
  );
}
