import { Pipe, type PipeTransform } from '@angular/core';

/**
 * The spoken name of a button that stands several times on a page: "See booking: ABC123". It begins with the
 * words that are seen, by which somebody who speaks to the phone calls it.
 */
@Pipe({ name: 'about' })
export class AboutPipe implements PipeTransform {
  transform(seen: string, what: string | undefined): string {
    return what ? `${seen}: ${what}` : seen;
  }
}
