import type { FormControl } from '@angular/forms';
import { type Observable, tap } from 'rxjs';

/** Asks for no day while a document never runs out, as long as somebody listens. */
export function followPermanent(
  permanent: FormControl<boolean>,
  expiry: FormControl<string>,
): Observable<boolean> {
  return permanent.valueChanges.pipe(
    tap((isPermanent) => {
      expiry.reset('');
      if (isPermanent) expiry.disable();
      else expiry.enable();
      expiry.markAsTouched();
    }),
  );
}
