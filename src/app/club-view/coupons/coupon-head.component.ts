/*
 * Puts the picture, brand, name and expiry line of one entry together. The entry comes in whole
 * and goes on to the expiry line, which picks its own wording from it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { inLanguage } from '../../core/club/texts';
import { currentLanguage } from '../../core/language/current-language';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { RewardPictureComponent } from '../rewards/reward-picture.component';
import { CouponExpiryComponent } from './coupon-expiry.component';
import { type CouponListEntry, isOld } from './coupon-list';

/** What a voucher is, at the head of its card. */
@Component({
  selector: 'app-coupon-head',
  imports: [CouponExpiryComponent, RewardPictureComponent, SafePipe],
  template: `
    <app-reward-picture [url]="entry().image" [class.old]="isOld(entry())" />
    <div>
      <p class="small quiet">{{ entry().brand }}</p>
      <h3 [innerHTML]="name() | safe: 'html'"></h3>
      <app-coupon-expiry [entry]="entry()" />
    </div>
  `,
  styles: `
    div {
      display: grid;
      gap: 6px;
      padding: 14px 16px 16px;
    }
  `,
})
export class CouponHeadComponent {
  private readonly translate = inject(TranslateService);

  readonly entry = input.required<CouponListEntry>();

  /**
   * A template reaches only what its class has, so the imported function is handed on. A used or
   * expired entry gives the picture the class `old`.
   */
  protected readonly isOld = isOld;
  /**
   * The club's name is markup, which is why the template binds it as HTML and not as text.
   */
  protected readonly name = computed(() =>
    inLanguage(this.entry().name, currentLanguage(this.translate), 'es'),
  );
}
