import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { StringUtils } from '../../core/utilities/string-utils';

type Named = Pick<QuaylineCard, 'name' | 'lastName1' | 'lastName2'>;

export const holderName = ({ name, lastName1, lastName2 }: Named): string =>
  StringUtils.fromCapitals([name, lastName1, lastName2].filter(Boolean).join(' '));

/** "****4242", or the address of a PayPal account. Empty where nothing pays. */
export const paymentNumber = (cardNumber: string): string =>
  cardNumber && !cardNumber.includes('@') ? `****${cardNumber}` : cardNumber;

/** "09/27" for "0927". */
export const expiryText = (expiryDate: string): string =>
  expiryDate && `${expiryDate.slice(0, 2)}/${expiryDate.slice(2)}`;
