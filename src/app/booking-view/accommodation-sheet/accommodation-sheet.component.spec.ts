import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { anOffer } from '../../../testing/booking-samples';
import { AccommodationSheetComponent } from './accommodation-sheet.component';

describe('the sheet of an accommodation', () => {
  let fixture: ComponentFixture<AccommodationSheetComponent>;
  const seatFeatures = 'COMMON.MODALS.MODAL_CHILD_INFO.TEXT_2';
  const cabinFeatures = 'COMMON.MODALS.MODAL_CHILD_INFO.TEXT_1';

  beforeEach(async () => {
    TestBed.configureTestingModule({ providers: [provideTranslateService()] });
    fixture = TestBed.createComponent(AccommodationSheetComponent);
    await show({ dataProduct: anOffer() });
  });

  async function show(inputs: Record<string, unknown>): Promise<HTMLDialogElement> {
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    return fixture.nativeElement.querySelector('dialog');
  }

  it.each([
    ['no heading over a single feature', 'si', ['Lamp'], undefined],
    ['the features of a seat', 'si', ['Lamp', 'Socket'], seatFeatures],
    ['what all cabins have', 'no', ['Shower', 'Towels'], cabinFeatures],
  ])('shows %s', async (_behaviour, butaca, items, heading) => {
    const dialog = await show({
      dataProduct: anOffer({ butaca }),
      dataChild: { caracteristicas: items.map((item) => ({ item })) },
    });
    expect(dialog.querySelector('h3')?.textContent).toBe(heading);
    expect(dialog.querySelectorAll('li').length).toBe(items.length);
  });

  it.each([
    ['its bar', (dialog: HTMLDialogElement) => dialog.querySelector('button')?.click()],
    ['the back key', (dialog: HTMLDialogElement) => dialog.dispatchEvent(new Event('cancel'))],
  ])('is closed by %s', async (_what, leave) => {
    const closed = vi.fn();
    fixture.componentInstance.closeChildModal.subscribe(closed);
    const dialog = await show({});
    expect(dialog.open).toBe(true);
    leave(dialog);
    expect(dialog.open).toBe(false);
    expect(closed).toHaveBeenCalledOnce();
  });
});
