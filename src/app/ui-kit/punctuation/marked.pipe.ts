import { inject, Pipe, type PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { currentLanguage } from '../../core/language/current-language';

/** "Ana" is shown as "Ana!", and in French as "Ana !", which no line breaks apart. */
@Pipe({ name: 'marked', pure: false })
export class MarkedPipe implements PipeTransform {
  private readonly translate = inject(TranslateService);

  transform(text: string | undefined, mark: ':' | '!'): string {
    return (text ?? '') + (currentLanguage(this.translate) === 'fr' ? '\u00a0' : '') + mark;
  }
}
