import { Directive, inject, input } from '@angular/core';
import { filter, type Observable } from 'rxjs';
import {
  type CustomerDataForm,
  type CustomerDataItem,
  CustomerDataMethod,
  emptyItems,
} from '../../core/club/customer-data';
import { SavedDataService } from '../../core/club/saved-data.service';
import { LoadingService } from '../../core/messages/loading.service';
import { ModalBase } from '../../ui-kit/dialog/modal-base';

/** Adds something that the club keeps for the member, or changes or removes it. It closes when that is done. */
@Directive()
export abstract class SavedItemForm<Data extends object> extends ModalBase<void> {
  private readonly savedData = inject(SavedDataService);
  private readonly loading = inject(LoadingService);

  /** What is changed; nothing for something new. */
  readonly item = input<CustomerDataItem<Data>>();

  protected abstract readonly kind: (typeof CustomerDataForm)[keyof typeof CustomerDataForm];

  protected write(data: Data): void {
    this.send(data, this.item() ? CustomerDataMethod.put : CustomerDataMethod.post);
  }

  protected removeAfter(question$: Observable<boolean>): void {
    question$
      .pipe(filter(Boolean))
      .subscribe(() => this.send(emptyItems[this.kind] ?? {}, CustomerDataMethod.delete));
  }

  private send(
    data: object,
    method: (typeof CustomerDataMethod)[keyof typeof CustomerDataMethod],
  ): void {
    const change = { data, form_sd: this.kind, method, customer_data_id: this.item()?.dataId };
    this.loading.during(this.savedData.save([change])).subscribe(() => this.close());
  }
}
