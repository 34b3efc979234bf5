import { Component, computed, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslateService } from '@ngx-translate/core';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { PickedValue } from '../../ui-kit/field/picked-value';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { LoginDocumentType } from '../login/login-document-type';
import { SelectDocumentModalComponent } from '../login/select-document-modal.component';

/** The kind of document by which the club will know its member. */
@Component({
  selector: 'app-document-type',
  imports: [IconComponent],
  template: `
    <button
      type="button"
      id="document-list"
      aria-haspopup="dialog"
      [attr.aria-label]="field.label() + ': ' + name()"
      [attr.aria-describedby]="field.description()"
      (click)="open()"
    >
      <span>{{ name() }}</span>
      <corvenna-icon name="corvenna-more" />
    </button>
  `,
  styleUrl: '../../ui-kit/field/picked-value.scss',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: DocumentTypeComponent, multi: true }],
})
export class DocumentTypeComponent extends PickedValue {
  private readonly modals = inject(ModalService);
  private readonly translate = inject(TranslateService);

  protected readonly name = computed(() => {
    const type = LoginDocumentType.find(({ code }) => code === this.value());
    return type ? this.translate.instant(type.name) : '';
  });

  protected open(): void {
    this.take(
      this.modals.show('internalWhite', {
        childComponent: SelectDocumentModalComponent,
        parameters: { documentsId: LoginDocumentType, selected: this.value() },
      }),
    );
  }
}
