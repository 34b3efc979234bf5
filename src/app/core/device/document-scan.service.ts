import { inject, Service } from '@angular/core';
import { defer, map, type Observable } from 'rxjs';
import {
  DocumentScanner,
  type IdentityTexts,
  type Scan,
  type ScannedDate,
  type ScannedIdentity,
  type ScannedMrz,
} from './document-scanner';

/** Dates are texts such as "1.1.1940", empty where none was read. */
export interface IdentityScanRecord extends IdentityTexts {
  readonly martialStatus?: string;
  readonly dateOfExpiryPermanent?: 'true' | 'false';
  readonly dateBirth: string;
  readonly dateIssue: string;
  readonly dateExpiry: string;
  /** Two letters. */
  readonly isoNationality?: string;
}

export type MrzScanRecord = Readonly<Record<string, string | number | undefined>>;

export interface DocumentScanResult {
  /** Empty when the traveller has closed the camera. Documents of an unknown kind are unset. */
  readonly result: readonly (IdentityScanRecord | MrzScanRecord | undefined)[];
  /** The addresses of the pictures, as data. */
  readonly docFront: string;
  readonly docBack: string;
}

/** What the scanner is told. All else stays as its maker has it. */
const settings = {
  recognizers: [
    {
      kind: 'identity',
      sides: 'all',
      skipsUnsupportedBack: true,
      modes: ['mrzId', 'mrzVisa', 'mrzPassport', 'photoId', 'barcodeId', 'fullDocument'],
      accepts: {
        unverifiedMrz: true,
        unparsedMrz: false,
        barcodeAlone: false,
        uncertainFront: false,
        croppedImage: false,
      },
      readsOnlyDataPageOfPassports: true,
      combinesFrames: true,
      validatesCharacters: true,
      mismatchesPerField: 0,
      blurFilter: 1,
      glareFilter: 1,
      images: {
        document: true,
        face: true,
        signature: false,
        frames: false,
        dpi: 250,
        extension: 0,
        keepsMargin: false,
      },
      anonymisation: { mode: 3, rules: [], classRules: [] },
    },
  ],
  severalResults: false,
  /** Milliseconds; 0 is no limit. */
  timeout: 0,
  view: {
    camera: 'back',
    cameraResolution: { ios: 'optimal', android: 'default' },
    usesLegacyAndroidCamera: false,
    beeps: false,
    sidesMustMatch: true,
    backSideTimeout: 17_000,
    warnsOfUnsupportedDocument: true,
    warnsOfFlashlight: true,
    torchButton: true,
    cancelButton: true,
    onboarding: true,
    introduction: false,
    onboardingTooltipDelay: 12_000,
  },
};

/** Reads a traveller's identity document with the camera. Nothing of it is kept. */
@Service()
export class DocumentScanService {
  private readonly scanner = inject(DocumentScanner, { optional: true });
  readonly isThere = this.scanner !== null;

  scan(): Observable<DocumentScanResult> {
    return defer(() => this.scanner!.scan(settings)).pipe(
      map(({ isCancelled, results }: Scan) => {
        const read = (!isCancelled && results?.filter(({ state }) => state !== 'empty')) || [];
        const known = read.filter((one) => one.kind !== 'other');
        return {
          result: read.map((one) => this.recordOf(one)),
          docFront: known.map(({ frontImage }) => pictureOf(frontImage)).join(''),
          docBack: known.map(({ backImage }) => pictureOf(backImage)).join(''),
        };
      }),
    );
  }

  getIdResultsString(read: ScannedIdentity): IdentityScanRecord {
    const { isExpiryPermanent, documentClass } = read;
    return {
      firstName: read.firstName,
      lastName: read.lastName,
      fullName: read.fullName,
      localizedName: read.localizedName,
      address: read.address || read.placeOfBirth,
      documentNumber: read.documentNumber,
      sex: read.sex,
      issuingAuthority: read.issuingAuthority,
      nationality: read.nationality || documentClass?.countryName,
      dateOfExpiryPermanent:
        isExpiryPermanent === undefined ? undefined : isExpiryPermanent ? 'true' : 'false',
      martialStatus: read.maritalStatus,
      personalIdNumber: read.personalIdNumber || read.documentAdditionalNumber,
      race: read.race,
      profession: read.profession,
      religion: read.religion,
      residentialStatus: read.residentialStatus,
      processingStatus: read.processingStatus,
      recognitionMode: read.recognitionMode,
      dateBirth: this.buildDateResult(read.dateOfBirth),
      dateIssue: this.buildDateResult(read.dateOfIssue),
      dateExpiry: this.buildDateResult(read.dateOfExpiry),
      age: read.age,
      isoNationality: documentClass?.countryCode,
    };
  }

  getMrzResultsString(read: ScannedMrz): MrzScanRecord {
    return {
      'Primary ID': read.primaryId,
      'Secondary ID': read.secondaryId,
      Gender: read.gender,
      Issuer: read.issuer,
      Nationality: read.nationality,
      'Date of birth': this.buildDateResult(read.dateOfBirth),
      Age: read.age,
      'Date of expiry': this.buildDateResult(read.dateOfExpiry),
      'Document code': read.documentCode,
      'Document type': read.documentType,
      'Optional 1': read.optional1,
      'Optional 2': read.optional2,
      'MRZ Text': read.text,
    };
  }

  buildDateResult(date: ScannedDate | undefined): string {
    return date?.year ? `${date.day}.${date.month}.${date.year}` : '';
  }

  private recordOf(
    read: NonNullable<Scan['results']>[number],
  ): IdentityScanRecord | MrzScanRecord | undefined {
    if (read.kind === 'identity') return this.getIdResultsString(read);
    return read.kind === 'mrz' ? this.getMrzResultsString(read) : undefined;
  }
}

const pictureOf = (image: string | undefined) => (image ? `data:image/jpg;base64,${image}` : '');
