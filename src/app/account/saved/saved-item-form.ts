import { Directive, inject, input } from '@angular/core';
import { filter, type Observable } from 'rxjs';
import type { CustomerDataItem } from '../../core/club/customer-data';
import { SavedDataService } from '../../core/club/saved-data.service';
import { RecordGone } from '../../core/errors/record-gone';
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

  /** Of something known only what is `changed` goes to the club, which may hold newer data by now. */
  protected write(data: Data, changed: Partial<Data>): void {
    const item = this.item();
    if (item) return this.closeAfter(this.savedData.change(item, changed));
    this.closeAfter(this.savedData.add(this.kind, data, this.tried));
    this.tried = data;
  }

  remove(): void {
    this.modals
      .show('internalWhite', confirmDelete[this.kind])
      .pipe(filter(Boolean))
      .subscribe(() => this.closeAfter(this.savedData.remove(this.item()!)));
  }

  private closeAfter(saving$: Observable<unknown>): void {
    this.loading.during(saving$).subscribe({
      next: () => this.close(),
      error: (error: unknown) => {
        if (error instanceof RecordGone) this.close();
        throw error;
      },
    });
  }
}
