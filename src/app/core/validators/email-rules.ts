import { Validators } from '@angular/forms';

const part = '[^<>()[\\]\\\\.,;:\\s@"]';

/** An address that the company can write to. What is too long for it is no address either. */
export const emailRules = [
  Validators.required,
  Validators.minLength(5),
  Validators.maxLength(50),
  Validators.email,
  Validators.pattern(new RegExp(`^(${part}+(\\.${part}+)*|".+")@(${part}+\\.)+${part}{2,}$`)),
];
