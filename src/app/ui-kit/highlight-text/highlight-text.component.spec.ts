import { TestBed } from '@angular/core/testing';
import { HighlightTextComponent } from './highlight-text.component';

describe('a search result', () => {
  it.each([
    ['ibiza', 'ib', 'Ib', 'Ibiza'],
    ['ibiza', 'ibiza town', 'Ibiza', 'Ibiza'],
    ['<b>', '<b', '<b', '<b>'],
  ])('%s with "%s" typed marks %s', async (text, typed, marked, whole) => {
    const fixture = TestBed.createComponent(HighlightTextComponent);
    fixture.componentRef.setInput('text', text);
    fixture.componentRef.setInput('typed', typed);
    await fixture.whenStable();
    expect(fixture.nativeElement.querySelector('mark').textContent).toBe(marked);
    expect(fixture.nativeElement.textContent).toBe(whole);
  });
});
