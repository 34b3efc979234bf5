import type { FormControl } from '@angular/forms';
import type { FieldMessages } from '../../ui-kit/field/field-state';

/** A field of somebody's data, as the form that asks for it calls it. */
export interface PersonField<Value = string> {
  readonly control: FormControl<Value>;
  /** As shown. */
  readonly label: string;
  /** See `app-field`. */
  readonly messages?: FieldMessages;
  readonly id?: string;
}
