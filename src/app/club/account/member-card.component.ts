import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '../../club-view/avatar/avatar.component';
import { ProgressBarComponent } from '../../club-view/challenges/progress-bar.component';
import { type ClubLevel, wayToNextLevel } from '../../core/club/club-level';
import { PointsPipe } from '../../club-view/points/points.pipe';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** The member, their level and their points, like a membership card. */
@Component({
  selector: 'app-member-card',
  imports: [AvatarComponent, IconComponent, PointsPipe, ProgressBarComponent, TranslatePipe],
  templateUrl: './member-card.component.html',
  styleUrl: './member-card.component.scss',
  host: { class: 'level-card', '[class]': "'level-' + level()" },
})
export class MemberCardComponent {
  readonly name = input.required<string>();
  /** Without one, the first letter of the name stands in its place. */
  readonly photo = input('');
  readonly level = input.required<ClubLevel>();
  readonly levelName = input.required<string>();
  readonly points = input.required<number>();
  /** What is missing for which level. Null while it isn't known, and for who has the highest. */
  readonly missing = input<{ readonly points: number; readonly level: string } | null>(null);
  readonly levelsAsked = output<void>();

  protected readonly way = computed(() => wayToNextLevel(this.points()));
}
