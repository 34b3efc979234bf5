import { Pipe, type PipeTransform } from '@angular/core';
import { NumberUtils } from '../../core/utilities/number-utils';

/** 12.5 is shown as "12,50 €", which no line breaks apart. */
@Pipe({ name: 'renderPrice' })
export class RenderPricePipe implements PipeTransform {
  transform(amount: number | null | undefined): string {
    return `${NumberUtils.getNumberFixed(amount, 2).toFixed(2).replace('.', ',')}\u00a0€`;
  }
}
