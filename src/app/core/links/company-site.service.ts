import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ApiService } from '../http/api.service';
import { currentLanguage } from '../language/current-language';

/** The company's public web site. */
@Service()
export class CompanySiteService {
  private readonly api = inject(ApiService);
  private readonly translate = inject(TranslateService);

  /** The address of a page such as "condiciones-de-uso", in the language of the app or another one. */
  pageOf(path: string, language = currentLanguage(this.translate)): string {
    const page = `${this.api.corvennaApiDomain}${language}/${path.replace(/^\//, '')}`;
    return new URL(page, document.baseURI).href;
  }
}
