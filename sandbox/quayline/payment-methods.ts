/*
 * Keeps the members' payment methods in the world's memory: finds them by member, removes them
 * together with the cards that they pay for, and adds them by way of a registration. A
 * registration starts as open, is looked up by its id when its page is used, and becomes a stored
 * method in `register()`. Lookups that find nothing throw a 404 refusal.
 */
import type { Member } from '../members/members.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { removeCards } from './cards.ts';
import { store, type Registration, type StoredMethod } from './quayline.ts';

export const methodsOf = ({ quayline }: World, { record }: Member): StoredMethod[] =>
  quayline.methods.filter(({ memberId }) => memberId === record.memberId);

export function ownMethod(world: World, id: string, member: Member): StoredMethod {
  // Searches the member's own methods only, so another member's id gets the same 404 as an unknown
  // one. Text that is no number becomes NaN, which equals no id.
  const method = methodsOf(world, member).find((one) => one.quaylinePaymentId === Number(id));
  if (!method) throw refusal('404', `No payment method ${id}`);
  return method;
}

/** The cards that it pays for go with it. */
export function removeMethod(world: World, method: StoredMethod): void {
  const { methods } = world.quayline;
  // Needs the stored object itself, as `ownMethod()` returns it: for a copy `indexOf()` gives -1,
  // and `splice(-1, 1)` takes out the last method.
  methods.splice(methods.indexOf(method), 1);
  removeCards(world, (card) => card.quaylinePaymentId === method.quaylinePaymentId);
}

export function beginRegistration(
  { quayline }: World,
  wanted: Pick<Registration, 'memberId' | 'kind' | 'email'>,
): Registration {
  const id = `R${String(quayline.registrations.length + 1).padStart(4, '0')}`;
  const registration: Registration = { ...wanted, id, state: 'open' };
  quayline.registrations.push(registration);
  return registration;
}

export function registrationOf({ quayline }: World, id = ''): Registration {
  const registration = quayline.registrations.find((one) => one.id === id);
  if (!registration) throw refusal('404', `No registration ${id}`);
  return registration;
}

/** Once: whoever goes back on the page and confirms again has no second method. */
export function register({ quayline }: World, registration: Registration): void {
  if (registration.state !== 'open') return;
  registration.state = 'registered';
  const { memberId, kind, email } = registration;
  // Without a `quaylinePaymentId` the item matches nothing in `store()` and is added under the
  // next number, such as 3205 after 3204.
  store(
    quayline.methods,
    'quaylinePaymentId',
    kind === 'PAYPAL'
      ? { memberId, paymentType: kind, paymentMethod: kind, cardNumber: email, expiryDate: '' }
      : {
          memberId,
          paymentType: kind,
          paymentMethod: 'VISA',
          cardNumber: '4242',
          expiryDate: '0927',
        },
  );
}
