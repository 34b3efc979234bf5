import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { type PriceDay, PricesDateComponent } from './prices-date.component';

const days = (...prices: string[]): PriceDay[] =>
  prices.map((price, index) => ({ date: `0${index + 1}/04/2026`, price, selected: index === 3 }));

describe('the day slider', () => {
  async function slider(dataPricesDate: PriceDay[]) {
    TestBed.configureTestingModule({ providers: [provideTranslateService()] });
    TestBed.inject(TranslateService).use('en');
    const fixture = TestBed.createComponent(PricesDateComponent);
    fixture.componentRef.setInput('dataPricesDate', dataPricesDate);
    const shown: string[] = [];
    fixture.componentInstance.selectedDay.subscribe(({ date }) => shown.push(date));
    await fixture.whenStable();
    const tiles: HTMLButtonElement[] = [...fixture.nativeElement.querySelectorAll('button')];
    return { shown, tiles };
  }

  it('starts with the fourth day, even one without crossings, and leads to those with a price', async () => {
    const { shown, tiles } = await slider(days('17.5', '0', '20', '0.0', '30'));
    tiles[3].click();
    tiles[0].click();
    expect(shown).toEqual(['04/04/2026', '01/04/2026']);
    expect(tiles.map((tile) => tile.innerText.replace(/\s+/g, ' '))).toEqual([
      'Wed 1 Apr 17,50 €',
      'Thu 2 Apr 0,00 €',
      'Fri 3 Apr 20,00 €',
      'Sat 4 Apr ACCOMMODATION.NOT_AVAILABLE',
      'Sun 5 Apr 30,00 €',
    ]);
  });

  it('makes do with fewer days', async () => {
    expect((await slider(days('17.5', '20'))).shown).toEqual(['02/04/2026']);
  });
});
