import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { lastValueFrom, type Observable } from 'rxjs';
import { DeviceService } from '../../core/device/device.service';
import { Documents } from '../../core/device/documents';
import { NetworkService } from '../../core/device/network.service';
import { PassWallet } from '../../core/device/pass-wallet';
import { loggable } from '../../core/errors/loggable';
import { LoadingService } from '../../core/messages/loading.service';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { dataUrlOf } from '../../core/utilities/data-url';
import { DateUtils } from '../../core/utilities/date-utils';
import { BoardingCardService } from './boarding-card.service';
import type { CardsSelection } from '../../booking/check-in/boarding-pass-card';
import { PassGeneratorService } from './pass-generator.service';

const PDF = 'application/pdf';
const PASS = 'application/vnd.apple.pkpass';
const texts = 'BOARDING_CARD.TEXTS.';

/** Brings boarding passes to the phone's other apps: its wallet, its reader, whomever they are sent to. */
@Service()
export class BoardingDocumentsService {
  private readonly passes = inject(PassGeneratorService);
  private readonly cards = inject(BoardingCardService);
  private readonly documents = inject(Documents);
  private readonly wallet = inject(PassWallet, { optional: true });
  private readonly device = inject(DeviceService);
  private readonly network = inject(NetworkService);
  private readonly loading = inject(LoadingService);
  private readonly messages = inject(PopMessageService);
  private readonly translate = inject(TranslateService);

  /** Android opens passes with an app of its owner's choice. */
  readonly hasWallet = !this.device.isIOS || this.wallet !== null;

  async addToWallet(cardNumber: string): Promise<void> {
    if (!cardNumber) return this.tell('NO_PAID');
    const pass = await this.fetched(this.passes.getPkpass(cardNumber), 'DOWNLOAD_CARD');
    if (!pass) return;
    const address = await this.documents.save(fileName('pkpass'), pass);
    const added = this.device.isIOS
      ? this.wallet!.addToWallet({ base64: await dataUrlOf(pass) })
      : this.documents.open(address, PASS);
    await added.catch(() => this.tell('NO_WALLET'));
  }

  async openPdf(locator: string, legs: CardsSelection): Promise<void> {
    const address = await this.savedPdf(locator, legs, 'DOWNLOAD_CARD');
    if (address) await this.documents.open(address, PDF).catch(() => this.tell('NO_PDF'));
  }

  async sharePdf(locator: string, legs: CardsSelection): Promise<void> {
    const address = await this.savedPdf(locator, legs, 'SHARE_CARD');
    if (!address) return;
    if (this.device.isIOS) await this.documents.openWith(address, PDF);
    else await this.documents.share(address, this.text('BOARDING'));
  }

  private async savedPdf(
    locator: string,
    legs: CardsSelection,
    waiting: string,
  ): Promise<string | undefined> {
    const request$ = this.cards.downloadPdfBoardingCardLocalizador(locator, legs);
    const file = await this.fetched(request$, waiting);
    // Servers in trouble answer with a page that says so.
    if (file && (await file.slice(0, 5).text()) === '%PDF-') {
      return this.documents.save(fileName('pdf'), file);
    }
    if (file !== null) this.tell('ERROR_EXISTE');
    return undefined;
  }

  /** Undefined when the request has failed, null when there is nothing to add, or nobody waited. */
  private async fetched(request$: Observable<Blob>, waiting: string) {
    try {
      const file$ = this.loading.during(request$, this.text(waiting));
      return await lastValueFrom(file$, { defaultValue: null });
    } catch (error) {
      console.warn('Without the boarding pass:', loggable(error));
      return this.network.tellsReason() ? null : undefined;
    }
  }

  private tell(text: string): void {
    this.messages.open(this.text(text), this.text('ERROR'));
  }

  private text(key: string): string {
    return this.translate.instant(texts + key);
  }
}

const fileName = (extension: string): string =>
  `boardingpass-${DateUtils.toFormat(new Date(), 'YYYY-MM-DD-HHmmss')}.${extension}`;
