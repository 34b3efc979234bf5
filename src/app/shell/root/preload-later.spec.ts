import { PendingTasks } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { defer, type Observable, of } from 'rxjs';
import { PreloadLater } from './preload-later';

it('pages are loaded ahead once no answer is awaited, with those that lie in them', async () => {
  const loaded: string[] = [];
  const preload = (page: string, inside: Observable<unknown> = of(null)) =>
    TestBed.inject(PreloadLater).preload({}, () => {
      loaded.push(page);
      return inside;
    });
  const answered = TestBed.inject(PendingTasks).add();
  preload(
    'tabs',
    defer(() => preload('home')),
  ).subscribe();
  preload('login').subscribe();
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(loaded).toEqual([]);

  answered();
  await expect.poll(() => loaded).toEqual(['tabs', 'login', 'home']);
});
