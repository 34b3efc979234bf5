import { Validators } from '@angular/forms';

const part = '[^<>()[\\]\\\\.,;:\\s@"]';

export const emailPattern = Validators.pattern(
  new RegExp(`^(${part}+(\\.${part}+)*|".+")@(${part}+\\.)+${part}{2,}$`),
);

/** The company's booking service refuses capitals. */
export const bookingEmail = (address: string) => address.trim().toLowerCase();

/** An address that the company can write to. What is too long for it is no address either. */
export const emailRules = [
  Validators.required,
  Validators.minLength(5),
  Validators.maxLength(50),
  Validators.email,
  emailPattern,
];
