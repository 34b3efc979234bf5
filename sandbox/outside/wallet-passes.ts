/*
 * Compares a link's signature with a digest of its identifier and the secret for its kind, then
 * returns the matching page or a refusal.
 */
import { configuration } from '../configuration.ts';
import { outsidePage } from './outside-page.ts';

/** The pages from which things go into a phone's wallet, if the app has signed the way there. */
export async function walletPass(
  kind: 'card' | 'voucher',
  query: Record<string, string | undefined>,
): Promise<string> {
  const identifier = query['user[identifier]'];
  const secret = kind === 'card' ? configuration.hashWallet : configuration.walletCoupon.salt;
  const isGenuine = query['signature'] === (await digestOf(identifier + secret));
  if (!isGenuine) return page('This link is not genuine', 'Open it from the app once more.');
  // Number drops leading zeros: an identifier of 00012 is shown as 12.
  return kind === 'card'
    ? page('Your club card is ready for your wallet', `Member ${Number(identifier)}`)
    : page('Your voucher is ready for your wallet', `Exchange ${Number(identifier)}`);
}

async function digestOf(text: string): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  // Without the padding a byte of 10 would give a instead of 0a, and the text would no longer
  // match a signature of 64 digits.
  return [...new Uint8Array(digest)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}

const page = (heading: string, text: string) => outsidePage(heading, `<p>${text}</p>`);
