/*
 * Checks in a running page that the number of drawn parts grows by itself and when it starts over.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { drawnInTurn } from './drawn-in-turn';

it('what is drawn stays when its list is told anew, and what comes after nothing begins anew', async () => {
  const parts = signal(['ship', 'port', 'sea']);
  const drawn = TestBed.runInInjectionContext(() => drawnInTurn(() => parts().length));
  expect(drawn()).toBe(1);
  await expect.poll(drawn).toBe(3);
  parts.set(['ship', 'port', 'lake']);
  // Three parts again, so `hasParts` stays true and nothing is reset.
  expect(drawn()).toBe(3);
  parts.set([]);
  await expect.poll(drawn).toBe(1);
  parts.set(['ship', 'port', 'sea']);
  expect(drawn()).toBe(1);
});
