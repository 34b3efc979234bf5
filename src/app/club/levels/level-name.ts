import { computed, inject, type Signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { inLanguage } from '../../core/club/texts';
import { currentLanguage } from '../../core/language/current-language';

/** Of the member's level: in the club's words, which has none in Italian, else the key of the app's own. */
export function levelName(): Signal<string> {
  const points = inject(PointsBalanceService);
  const translate = inject(TranslateService);
  return computed(
    () =>
      inLanguage(points.level()?.level.value, currentLanguage(translate)) ??
      `CORVENNA_LEVELS.${points.clubLevel().toUpperCase()}_TITLE`,
  );
}
