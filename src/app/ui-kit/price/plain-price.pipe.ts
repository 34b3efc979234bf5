import { Pipe, type PipeTransform } from '@angular/core';
import { NumberUtils } from '../../core/utilities/number-utils';

/** 30 is shown as "30 €", where prices without cents are the rule. */
@Pipe({ name: 'plainPrice' })
export class PlainPricePipe implements PipeTransform {
  transform(amount: number): string {
    return `${NumberUtils.getNumberFixed(amount, 2)}\u00a0€`;
  }
}
