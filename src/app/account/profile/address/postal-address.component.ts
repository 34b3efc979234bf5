/*
 * Edits the postal address of a member in a dialog. The form starts from the last known address,
 * if there is one, and its province rule follows the chosen country. Saving lays the entries over
 * that known address, sends the whole to the club and closes with true. An unaltered form closes
 * with false and sends nothing.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { provinceOptions, Provinces } from '../../../booking/codes/provinces';
import type { LoyaltyMember } from '../../../core/club/loyalty-member';
import { LoyaltyPersService } from '../../../core/club/loyalty-pers.service';
import { currentLanguage } from '../../../core/language/current-language';
import { newAddress, sentAddress } from '../../../core/club/member-update';
import { LoadingService } from '../../../core/messages/loading.service';
import { byName, nationalityOptions } from '../../../core/reference/countries';
import { entriesOf, FormUtils } from '../../../core/utilities/form-utils';
import { revalidateWith } from '../../../core/validators/document-validators';
import { requiredWhile } from '../../../core/validators/required';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { LongestDirective } from '../../../ui-kit/field/longest.directive';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { addressOf } from './address-form';

/** Where the club writes to. Gives true once the address is saved. */
@Component({
  selector: 'app-postal-address-modal',
  imports: [
    DialogComponent,
    FieldComponent,
    LongestDirective,
    ReactiveFormsModule,
    SelectComponent,
    TranslatePipe,
  ],
  templateUrl: './postal-address.component.html',
  styles: `
    form {
      display: grid;
      gap: 12px;
    }
  `,
})
export class PostalAddressComponent extends ModalBase<boolean> implements OnInit {
  private readonly club = inject(LoyaltyPersService);
  private readonly loading = inject(LoadingService);

  readonly member = input.required<LoyaltyMember>();

  protected readonly labels = 'PERSONAL_DATA.PLACEHOLDERS.';
  protected readonly errors = 'PERSONAL_DATA.ERRORS.';
  /**
   * The names of the controls match the fields that addressOf returns, because ngOnInit hands that
   * object to setValue, which throws on a missing or an extra key.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    country: ['', Validators.required],
    address: ['', Validators.required],
    postalCode: ['', Validators.required],
    province: ['', requiredWhile('country', 'ES')],
    municipality: ['', Validators.required],
  });
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));
  private readonly entries = entriesOf(this.form);
  protected readonly isSpanish = computed(() => this.entries().country === 'ES');
  protected readonly countries = nationalityOptions(currentLanguage(inject(TranslateService)));
  protected readonly provinces = byName(provinceOptions);

  /**
   * Angular validates a control again when its own value changes, not when a sibling's does.
   * Without this, going from Spain to another country would leave an empty province invalid and
   * the form blocked. It stands in the constructor because takeUntilDestroyed needs an injection
   * context.
   */
  constructor() {
    super();
    const { province, country } = this.form.controls;
    revalidateWith(province, [country]).pipe(takeUntilDestroyed()).subscribe();
  }

  ngOnInit(): void {
    // The member is an input and can't be read before this hook. The address carries a province
    // object while the control holds its code; a province that isn't known becomes empty, so a
    // Spanish address then asks for it anew. Filling in by setValue leaves the form pristine,
    // which updateLoyalty relies on.
    const known = addressOf(this.member());
    if (known) this.form.setValue({ ...known, province: known.province?.code ?? '' });
  }

  protected updateLoyalty(): void {
    if (this.form.invalid) return;
    // Nothing was touched, so no request is made, and false keeps the caller from reporting a
    // change.
    if (this.form.pristine) return this.close(false);
    const { country, address, postalCode, province, municipality } = this.form.getRawValue();
    // The same entry that addressOf reads, the last one, but in the club's own form with the
    // fields that this dialog doesn't show.
    const known = this.member().address?.at(-1);
    // The order matters: the known address, or a blank one, comes first and the entries overwrite
    // it. The province goes out by name although the form holds its code, hence the lookup; for
    // Spain the form's rule has made sure that a code is there.
    const changed = {
      // Nobody gets the floor and the door of an address that was entered elsewhere meanwhile.
      ...(known ? sentAddress(known) : newAddress),
      country,
      addressName: address,
      postalCode,
      // Elsewhere an earlier one has to go.
      province: this.isSpanish() ? Provinces.find(({ code }) => code === province)!.name : '',
      localty: municipality,
    };
    // Closes with true only once the club has answered, so the caller doesn't hear of a change
    // before it is saved.
    this.loading.during(this.club.updateMember({}, changed)).subscribe(() => this.close(true));
  }
}
