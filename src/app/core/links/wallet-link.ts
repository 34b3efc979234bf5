import { sha256Of } from '../utilities/sha256';

/**
 * A page from which a card or a voucher goes into the wallet of a phone. Its provider accepts only what
 * the app has signed.
 */
export const walletLink = (
  page: string,
  identifier: string,
  { channel, tag, secret }: { channel: string; tag: string; secret: string },
): string =>
  `${page}?user[identifier]=${identifier}&channel=${channel}&tag=${tag}` +
  `&signature=${sha256Of(identifier + secret)}`;
