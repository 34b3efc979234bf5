import { inject, Pipe, type PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { getPortDescription } from '../rules/port-names';

/** `{{ trip.from | portName }}` follows the language, as `translate` does. */
@Pipe({ name: 'portName', pure: false })
export class PortNamePipe implements PipeTransform {
  private readonly translate = inject(TranslateService);

  transform(code: string): string {
    return getPortDescription(code, (key) => this.translate.instant(key));
  }
}
