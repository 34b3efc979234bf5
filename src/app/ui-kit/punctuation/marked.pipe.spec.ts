import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { MarkedPipe } from './marked.pipe';

it('keeps a mark away from its word in French only', () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const pipe = TestBed.runInInjectionContext(() => new MarkedPipe());
  expect(pipe.transform('Ana', '!')).toBe('Ana!');
  TestBed.inject(TranslateService).use('fr');
  expect(pipe.transform('Ana', '!')).toBe('Ana\u00a0!');
});
