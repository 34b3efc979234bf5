/*
 * Checks which of the two sentences changesOf gives for a moved outward crossing when one field of
 * its notice is empty or null.
 */
import type { Rescheduling } from '../../../booking/bookings/consult-reservation';
import { aStoredBooking } from '../../../../testing/stored-booking';
import { changesOf } from './changes-info';

it.each<[string, Partial<Rescheduling>, boolean, boolean]>([
  ['has both sentences when all is told', {}, true, true],
  ['leaves out a reason that nobody gives', { descripcionTipoReprogramacion: null }, false, true],
  ['leaves out a departure without an hour', { horaSalidaNuevo: '' }, true, false],
  ['leaves out a departure without an arrival', { horaLlegadaNuevo: null }, true, false],
])('the notice of a moved crossing %s', (_case, change, hasOld, hasNew) => {
  const booking = aStoredBooking({ movedDaysAgo: 3 });
  // The first notice is copied with a single field replaced, so every row differs from a fully
  // told change in that field alone.
  const [moved] = booking.reprogramacion ?? [];
  const told = changesOf(
    { ...booking, reprogramacion: [{ ...moved, ...change }] },
    'ida',
    (key) => key,
  );
  expect([!!told?.oldData, !!told?.newData]).toEqual([hasOld, hasNew]);
});
