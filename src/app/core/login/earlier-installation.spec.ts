/*
 * Starts the core as on an iPhone with a leftover AUTHDATA and checks which keys remain: it goes
 * only in the case without INSTALLED or any other trace of earlier use.
 */
import { startCore } from '../../../testing/core';

it.each([
  ['a new one', {}, ['INSTALLED']],
  ['an update', { VERSION_APP: '3.9.0' }, ['AUTHDATA', 'INSTALLED', 'VERSION_APP']],
  ['an update of a guest', { FIRSTTIME: 'yes' }, ['AUTHDATA', 'FIRSTTIME', 'INSTALLED']],
  ['an update of a buyer', { bookingList: '' }, ['AUTHDATA', 'INSTALLED', 'bookingList']],
  ['the same one', { INSTALLED: 'true' }, ['AUTHDATA', 'INSTALLED']],
])('an installation on an iPhone that is %s', async (_kind, kept, left) => {
  localStorage.clear();
  for (const [key, value] of Object.entries({ AUTHDATA: '{}', ...kept })) {
    localStorage.setItem(key, value);
  }
  window.corvennaDevice = { platform: 'iOS' };
  onTestFinished(() => void delete window.corvennaDevice);
  await startCore();
  // Sorting goes by code unit, capitals first, so INSTALLED stands before bookingList.
  expect(Object.keys(localStorage).sort()).toEqual(left);
});
