/*
 * Shows one entry in full in a dialog and offers what can be done with it: open its page, add it
 * to a wallet, share its code or have it mailed again. An entry holds either a coupon or an
 * advantage, and the computed values branch on which one is there. `showCoupon` builds the options
 * that open the dialog and hands the entry in. The wallet and mail actions need an entry with a
 * coupon.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { toldByClub } from '../../core/club/told-by-club';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { ShareSheet } from '../../core/device/share-sheet';
import { CompanyLinkService } from '../../core/links/company-link.service';
import { walletLink } from '../../core/links/wallet-link';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';
import { RefusalService } from '../../core/messages/refusal.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { ModalService, type ModalShowOptions } from '../../ui-kit/dialog/modal.service';
import { notice } from '../../ui-kit/dialog/notice.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { QrCodeComponent } from '../../ui-kit/qr-code/qr-code.component';
import { plainText } from '../../ui-kit/rich-text/clean-html';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { RewardHeadComponent } from '../rewards/reward-head.component';
import { CodeBoxComponent } from './code-box.component';
import { CouponExpiryComponent } from './coupon-expiry.component';
import { type CouponListEntry, isOld } from './coupon-list';
import { advantageUseOf, useOf } from './coupon-use';

const texts = 'COUPONS.ACTIVATE.TEXTS.';
const sentTexts = 'COMMON.MODALS.MODAL_CHANGE_EMAIL.';

/**
 * The address stands among the keys as an item of its own, between the text before it and the one
 * after.
 */
const sentTo = (email: string) =>
  notice({
    selector: 'app-coupon-sent',
    icon: 'corvenna-success',
    heading: sentTexts + 'LABEL_TITLE',
    texts: [sentTexts + 'TEXT_2', email, sentTexts + 'TEXT_3'],
    buttons: [{ text: sentTexts + 'BTN_2', answer: true }],
  });

/** A voucher or a partner's advantage in full, with what is needed to use it on top. */
@Component({
  selector: 'app-modal-detail',
  imports: [
    CodeBoxComponent,
    CouponExpiryComponent,
    DialogComponent,
    IconComponent,
    QrCodeComponent,
    RewardHeadComponent,
    SafePipe,
    TranslatePipe,
  ],
  templateUrl: './modal-detail.component.html',
  styleUrl: './modal-detail.component.scss',
})
export class ModalDetailComponent extends ModalBase<null> {
  private readonly configuration = inject(AppConfigurationService);
  private readonly club = inject(LoyaltyService);
  private readonly members = inject(UserDataPersService);
  private readonly loading = inject(LoadingService);
  private readonly refusals = inject(RefusalService);
  private readonly modals = inject(ModalService);
  private readonly browser = inject(BrowserService);
  /**
   * Protected and not private, so that the template can reach it as well.
   */
  protected readonly links = inject(CompanyLinkService);
  private readonly sheet = inject(ShareSheet);
  private readonly translate = inject(TranslateService);
  /**
   * Has to come after `configuration`, because fields are set up in the order in which they are
   * written.
   */
  private readonly trees = this.configuration.get('shop');

  /**
   * Filled by name from the `parameters` of `showCoupon`, so a new name has to be changed in both
   * places.
   */
  readonly entry = input.required<CouponListEntry>();

  protected readonly told = toldByClub();
  protected readonly texts = texts;
  protected readonly buttons = 'COUPONS.ACTIVATE.BUTTONS.';
  protected readonly mailed = [{ icon: 'corvenna-email', text: 'TEXT_24' }] as const;
  protected readonly giftCard = [
    { icon: 'corvenna-ship-service-store', text: 'TEXT_33' },
    { icon: 'corvenna-shop', text: 'TEXT_34' },
    { icon: 'corvenna-email', text: 'TEXT_35' },
  ] as const;
  /**
   * Keyed by kind of use. `page` looks for `code` and `link` among these kinds, so `card` leads to
   * no page.
   */
  protected readonly advantageUses = {
    card: { icon: 'corvenna-card', text: 'TEXT_21' },
    code: { icon: 'corvenna-badge-percent-blue', text: 'TEXT_20' },
    link: { icon: 'corvenna-share', text: 'TEXT_27' },
  } as const;

  /**
   * Inside the arrow function `isOld` is the imported function, not this field. Unlike in the card
   * and the head, the template calls the field without an entry.
   */
  protected readonly isOld = computed(() => isOld(this.entry()));
  /**
   * Undefined for an advantage, as `advantageUse` is for a coupon, so at most one of the two has a
   * value.
   */
  protected readonly use = computed(() => {
    const { coupon } = this.entry();
    return coupon && useOf(coupon, this.trees);
  });
  protected readonly advantageUse = computed(() => {
    const { advantage } = this.entry();
    return advantage && advantageUseOf(advantage);
  });
  /** Where it is used, outside the app. */
  protected readonly page = computed(() => {
    const { coupon, advantage } = this.entry();
    // A coupon needs at least one code to get a page, an advantage a use by code or link. A coupon
    // with an empty list of codes gives 0, then tests the empty string, and ends up without a
    // page.
    const isForPage = this.use()?.codes.length || /code|link/.test(this.advantageUse() ?? '');
    const links = coupon ? coupon.reward_info.link : advantage?.content.clickLink;
    const address = isForPage ? this.links.addressOf(this.told(links)) : undefined;
    const advantageButton = this.advantageUse() === 'code' ? 'BUTTON_7' : 'BUTTON_8';
    // Without an address the result is falsy, so there is no button without a target. A coupon has
    // one button text; an advantage has one for a code and another for the rest.
    return address && { address, button: coupon ? 'BUTTON_5' : advantageButton };
  });

  protected readonly instructions = computed(() => {
    const { coupon, advantage } = this.entry();
    if (coupon) return this.told(coupon.reward_info.instructions)?.email;
    const told = this.told(advantage?.content.instructions);
    // `||` and not `??`, so an empty text for mobile gives way to the one for the web as well.
    return told?.mobile || told?.web;
  });
  protected readonly lastDay = computed(() => DateUtils.companyDay(this.entry().end));

  protected addCardToMobile(): void {
    // Needs a coupon that has been exchanged: `String` below would turn a null `exchange_id` into
    // the word "null". For the code `A` the page ends in `/es-ES/A`.
    const { what_cd, exchange_id } = this.entry().coupon!;
    const { url, salt } = this.configuration.get('walletCoupon');
    // The provider has its pages in Spanish only.
    const page = `${url}/es-ES/${what_cd}`;
    const signed = { channel: 'email', tag: 'exchange', secret: salt };
    this.browser.open(walletLink(page, String(exchange_id), signed));
  }

  protected shareCode(code: string): void {
    // The name is markup, but a share sheet shows plain text. A name that is missing becomes an
    // empty string before it is stripped.
    const title = plainText(this.told(this.entry().name) ?? '');
    // `instant` answers at once and gives back the key itself if the texts aren't loaded yet.
    void this.sheet.shareText(code, `${this.translate.instant(texts + 'TEXT_9')} ${title}`);
  }

  protected sendEmail(): void {
    // Read once, so the notice names the very address that the request was sent with, even if the
    // member's data change in between.
    const to = this.members.userData.userData.email;
    const lcpinteractionId = this.entry().coupon!.lcpInteractionId;
    this.loading.during(this.club.reSend({ lcpinteractionId, to })).subscribe({
      next: () => this.modals.show('internalWhite', sentTo(to)),
      error: (error: unknown) => {
        // This dialog closes before the refusal is told, so the message doesn't come up over it.
        // After a success it stays open beneath the notice.
        this.close(null);
        this.refusals.tell(error);
      },
    });
  }
}

/** `modals.show('internalWhite', showCoupon(entry))` */
export const showCoupon = (entry: CouponListEntry): ModalShowOptions<ModalDetailComponent> => ({
  childComponent: ModalDetailComponent,
  parameters: { entry },
  cssClass: 'modal-100',
});
