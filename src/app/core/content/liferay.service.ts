import { inject, Service, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { CommunicationService } from '../http/communication.service';
import { currentLanguage } from '../language/current-language';
import type { AccommodationProductContent } from './accommodation-product-content';

type Products = readonly AccommodationProductContent[];

const cultures: Readonly<Record<string, string | undefined>> = {
  ca: 'ca-ES',
  en: 'en-GB',
  fr: 'fr-FR',
  it: 'it-IT',
};

/** The editorial content of the app, in the traveller's language, and what was last loaded of it. */
@Service()
export class LiferayService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  private readonly products = signal<Products>([]);
  /** The accommodations loaded last. */
  readonly lrProductsSectionPers = this.products.asReadonly();

  /** The booking API serves them, but they are content like the rest. */
  getAccommodationProducts(): Observable<Products> {
    const langId = currentLanguage(this.translate);
    const path = this.configuration.get('liferay').accommodationProd;
    return this.communication.get<Products>(
      this.configuration.get('apiDomain') + path,
      { langId, timestamp: Date.now() },
      'json',
      { 'Accept-Language': this.getCultureFromLanguage(langId) },
    );
  }

  setLrProductsSection(products: Products): void {
    this.products.set(products);
  }

  getCultureFromLanguage(language: string): string {
    return cultures[language] ?? 'es-ES';
  }
}
