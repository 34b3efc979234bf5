import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { DocumentScanService } from './document-scan.service';
import { DocumentScanner, type Scan } from './document-scanner';
import { provideDevice } from './provide-device';

describe('the scan of a document', () => {
  it('hands on what was read, by the names that cards are made with', async () => {
    const scan: Scan = {
      isCancelled: false,
      results: [
        { kind: 'mrz', state: 'empty', frontImage: 'EMPTY' },
        {
          kind: 'identity',
          state: 'valid',
          placeOfBirth: 'PALMA',
          documentAdditionalNumber: '12345678-Z',
          dateOfExpiry: { day: 5, month: 3, year: 2031 },
          dateOfIssue: { day: 0, month: 0, year: 0 },
          isExpiryPermanent: false,
          documentClass: { countryName: 'Spain', countryCode: 'ES' },
          frontImage: 'FRONT',
        },
        { kind: 'mrz', state: 'valid', primaryId: 'WEBER', text: 'P<DEU', backImage: 'BACK' },
        { kind: 'other', state: 'valid' },
      ],
    };
    const scanner = { provide: DocumentScanner, useValue: { scan: async () => scan } };
    TestBed.configureTestingModule({ providers: [scanner] });

    const read = await firstValueFrom(TestBed.inject(DocumentScanService).scan());
    expect(read).toEqual({
      result: [
        expect.objectContaining({
          address: 'PALMA',
          nationality: 'Spain',
          isoNationality: 'ES',
          personalIdNumber: '12345678-Z',
          dateOfExpiryPermanent: 'false',
          dateExpiry: '5.3.2031',
          dateIssue: '',
          dateBirth: '',
        }),
        expect.objectContaining({ 'Primary ID': 'WEBER', 'MRZ Text': 'P<DEU' }),
        undefined,
      ],
      docFront: 'data:image/jpg;base64,FRONT',
      docBack: 'data:image/jpg;base64,BACK',
    });
  });

  it('is played on a sheet of sample documents', async () => {
    TestBed.configureTestingModule({ providers: [provideDevice()] });
    const scans = TestBed.inject(DocumentScanService);
    const scan = async (answer: string) => {
      const read = firstValueFrom(scans.scan());
      const buttons = () => [...document.querySelectorAll<HTMLElement>('.phone-sheet button')];
      await vi.waitFor(() => expect(buttons()).not.toEqual([]));
      buttons()
        .find(({ textContent }) => textContent === answer)!
        .click();
      return read;
    };
    const { result, docFront } = await scan('A passport');
    expect(result).toEqual([expect.objectContaining({ documentNumber: 'PAA123456' })]);
    expect(docFront).toMatch(/^data:image.jpg;base64,.{100}/);
    expect(await scan('Cancel')).toEqual({ result: [], docFront: '', docBack: '' });
    await expect(scan('The camera fails')).rejects.toThrow('The camera cannot be used');
  });
});
