/*
 * Presents the levels of the club as slides with their features and works out which level the
 * member has. What each level offers is fixed in a table here, whereas the member's level comes
 * from the points service. The page has that service load the level and then reads its signals,
 * which the name of the level derives from too.
 */
import { Component, computed, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { type ClubLevel, levelOf } from '../../core/club/club-level';
import { PointsPipe } from '../../club-view/points/points.pipe';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { afterPause } from '../../core/device/pause.service';
import { memberAnswer } from '../../core/member/member-answer';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { wantsLessMotion } from '../../core/utilities/motion';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { SlidesComponent } from '../../ui-kit/slides/slides.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { levelName } from './level-name';

const forEverybody = ['ITEM_1', 'ITEM_2'];
/**
 * The basic level names ITEM_4 by itself and has 4 features in all; the two higher ones take this
 * whole list and have 2 + 1 + 4 = 7.
 */
const withPriority = ['ITEM_4', 'ITEM_5', 'ITEM_6', 'ITEM_7'];

/** Texts are keys under `CORVENNA_LEVELS`. */
const levels: readonly { readonly id: ClubLevel; readonly features: readonly string[] }[] = [
  { id: 'basic', features: [...forEverybody, 'ITEM_3.BASIC', 'ITEM_4'] },
  { id: 'premium', features: [...forEverybody, 'ITEM_3.PREMIUM', ...withPriority] },
  { id: 'exclusive', features: [...forEverybody, 'ITEM_3.EXCLUSIVE', ...withPriority] },
];

/** What each level of the club offers, and which one the member has. */
@Component({
  selector: 'app-corvenna-levels',
  imports: [
    HeaderComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    PointsPipe,
    SlidesComponent,
    TranslatePipe,
  ],
  templateUrl: './corvenna-levels.page.html',
  styleUrl: './corvenna-levels.page.scss',
})
export class CorvennaLevelsPage {
  private readonly points = inject(PointsBalanceService);

  protected readonly texts = 'CORVENNA_LEVELS.';
  protected readonly levels = levels;
  /**
   * With 1.2 slides in view, a part of the next one shows that there is more. The wish for less
   * motion is read once, when the page is built.
   */
  protected readonly slides = {
    slidesPerView: 1.2,
    spaceBetween: 20,
    keyboard: { enabled: true },
    autoplay: !wantsLessMotion(),
  };

  protected readonly answer = memberAnswer('the level', () => this.points.loadLevel());
  protected readonly told = this.points.level;
  protected readonly missing = this.points.missing;
  /** Null while nobody knows, and for a guest. */
  protected readonly level = computed(() => {
    // An empty answer passes through as it is, so levelOf is called just with a level that is
    // known.
    const told = this.told();
    return told && levelOf(told.level.id);
  });
  protected readonly levelName = levelName();
  protected readonly isMember = inject(UserDataPersService).isSignedIn;

  constructor() {
    // This page has no hook for entering, so the first request starts here. The fields are set
    // before the constructor's body runs, so `answer` is ready.
    this.answer.refresh();
    afterPause().subscribe(() => this.answer.refresh());
  }
}
