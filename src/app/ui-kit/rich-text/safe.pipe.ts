import { inject, Pipe, type PipeTransform, SecurityContext } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import { cleanHtml } from './clean-html';

const contexts: Readonly<Record<string, SecurityContext | undefined>> = {
  style: SecurityContext.STYLE,
  script: SecurityContext.SCRIPT,
  url: SecurityContext.URL,
  resourceUrl: SecurityContext.RESOURCE_URL,
};

/**
 * A text of the company with its formatting, colours too, which the framework would take away:
 *
 *     <div [innerHTML]="offer.text | safe: 'html'"></div>
 */
@Pipe({ name: 'safe' })
export class SafePipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(value: string | null | undefined, kind: string): SafeHtml | string | null {
    if (kind === 'html') return this.sanitizer.bypassSecurityTrustHtml(cleanHtml(value ?? ''));
    const context = contexts[kind];
    if (context === undefined) throw new Error(`Invalid safe type specified: ${kind}`);
    return this.sanitizer.sanitize(context, value ?? '');
  }
}
