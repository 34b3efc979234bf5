/*
 * Builds the short text that names a spending in messages and dialogs. spendingName itself needs
 * an injection context; the function it returns can be called at any later time.
 */
import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Spending } from '../../core/club/spending';
import { toldByClub } from '../../core/club/told-by-club';
import { plainText } from '../../ui-kit/rich-text/clean-html';
import { PointsPipe } from './points.pipe';

/** Gives what points are for: the product, or how many go to whom. */
export function spendingName(): (spending: Spending) => string {
  const told = toldByClub();
  const translate = inject(TranslateService);
  return (spending) => {
    if (spending.kind === 'purchase') return plainText(told(spending.name) ?? '');
    const points = new PointsPipe().transform(spending.points);
    // For 1240 points this gives "1.240", the translated words and the receiver.
    return `${points} ${translate.instant('TRANSFER_POINTS.OK.TEXT2.1')} ${spending.receiver}`;
  };
}
