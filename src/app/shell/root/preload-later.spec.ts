import { PendingTasks } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { defer, type Observable, of } from 'rxjs';
import { FirstPage } from '../../core/start/first-page';
import { PreloadLater } from './preload-later';

it('pages are loaded ahead once the first one stands and no answer is awaited, bookings first, with those that lie in them', async () => {
  const loaded: string[] = [];
  const preload = (path: string, inside: Observable<unknown> = of(null)) =>
    TestBed.inject(PreloadLater).preload({ path }, () => {
      loaded.push(path);
      return inside;
    });
  const answered = TestBed.inject(PendingTasks).add();
  preload(
    'tabs',
    defer(() => preload('home')),
  ).subscribe();
  preload('login').subscribe();
  preload('bookings').subscribe();
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(loaded).toEqual([]);

  answered();
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(loaded).toEqual([]);

  TestBed.inject(FirstPage).isComplete.set(true);
  await expect.poll(() => loaded).toEqual(['bookings', 'tabs', 'login', 'home']);
});
