import { Pipe, type PipeTransform } from '@angular/core';
import { RenderPricePipe } from './render-price.pipe';

/** 30 is shown as "30 €" and 12.5 as "12,50 €", where prices without cents are the rule. */
@Pipe({ name: 'plainPrice' })
export class PlainPricePipe extends RenderPricePipe implements PipeTransform {
  override transform(amount: number): string {
    return super.transform(amount).replace(',00', '');
  }
}
