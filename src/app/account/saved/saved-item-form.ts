import { Directive, inject, input } from '@angular/core';
import { filter, type Observable } from 'rxjs';
import {
  type CustomerDataItem,
  CustomerDataMethod,
  emptyItems,
} from '../../core/club/customer-data';
import { SavedDataService } from '../../core/club/saved-data.service';
import { LoadingService } from '../../core/messages/loading.service';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { confirmDelete } from './confirm-delete';

/**
 * Adds something that the club keeps for the member, or changes or removes it. It closes when that is done.
 * What all of them show is `app-saved-item`.
 */
@Directive()
export abstract class SavedItemForm<Data extends object> extends ModalBase<void> {
  private readonly savedData = inject(SavedDataService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);

  /** What was sent of something new. Whoever sends again may have corrected it. */
  private tried: Data | undefined;

  /** What is changed; nothing for something new. */
  readonly item = input<CustomerDataItem<Data>>();

  protected abstract readonly kind: keyof typeof confirmDelete;
  /** Where its texts begin. */
  abstract readonly texts: string;

  protected write(data: Data): void {
    if (this.item()) return this.change(data, CustomerDataMethod.put);
    this.closeAfter(this.savedData.add(this.kind, data, this.tried));
    this.tried = data;
  }

  remove(): void {
    this.modals
      .show('internalWhite', confirmDelete[this.kind])
      .pipe(filter(Boolean))
      .subscribe(() => this.change(emptyItems[this.kind] ?? {}, CustomerDataMethod.delete));
  }

  private change(data: object, method: 'PUT' | 'DELETE'): void {
    const change = { data, form_sd: this.kind, method, customer_data_id: this.item()?.dataId };
    this.closeAfter(this.savedData.save([change]));
  }

  private closeAfter(saving$: Observable<unknown>): void {
    this.loading.during(saving$).subscribe(() => this.close());
  }
}
