import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { defer, Observable, tap } from 'rxjs';
import { WebChatService } from '../outside/web-chat.service';
import { DateUtils } from '../utilities/date-utils';
import { languageInUse } from './current-language';

/** Takes dates, the web chat and screen readers along when the traveller changes the language. */
@Service()
export class TranslationService {
  private readonly translate = inject(TranslateService);
  private readonly webChat = inject(WebChatService);

  /** Works while somebody listens, from the language in use on. */
  readonly onLangChange: Observable<string> = defer(() =>
    languageInUse(this.translate).pipe(
      tap((lang) => {
        document.documentElement.lang = lang;
        DateUtils.useLanguage(lang);
        this.webChat.useLanguage(lang);
      }),
    ),
  );
}
