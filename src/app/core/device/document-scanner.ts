/** A day as the scanner reads it. What it can't read has the year 0. */
export interface ScannedDate {
  readonly day: number;
  /** 1 to 12 */
  readonly month: number;
  readonly year: number;
}

interface ScannedDocument {
  readonly state: 'empty' | 'uncertain' | 'valid';
  /** The document's sides, as JPEG in Base64. */
  readonly frontImage?: string;
  readonly backImage?: string;
}

/** What stands on an identity document. Texts that weren't read are missing. */
export interface IdentityTexts {
  readonly firstName?: string;
  /** Two surnames may stand on two lines. */
  readonly lastName?: string;
  readonly fullName?: string;
  readonly localizedName?: string;
  readonly address?: string;
  readonly documentNumber?: string;
  readonly personalIdNumber?: string;
  readonly sex?: string;
  readonly issuingAuthority?: string;
  readonly nationality?: string;
  readonly race?: string;
  readonly profession?: string;
  readonly religion?: string;
  readonly residentialStatus?: string;
  readonly age?: number;
  readonly processingStatus?: string | number;
  readonly recognitionMode?: string | number;
}

export interface ScannedIdentity extends ScannedDocument, IdentityTexts {
  readonly kind: 'identity';
  readonly placeOfBirth?: string;
  readonly documentAdditionalNumber?: string;
  readonly maritalStatus?: string;
  readonly dateOfBirth?: ScannedDate;
  readonly dateOfIssue?: ScannedDate;
  readonly dateOfExpiry?: ScannedDate;
  readonly isExpiryPermanent?: boolean;
  /** The kind of document that was recognised. `countryCode` is its two letters of ISO 3166-1. */
  readonly documentClass?: { readonly countryName?: string; readonly countryCode?: string };
}

/** The lines of letters and "<" that travel documents have for machines. */
export interface ScannedMrz extends ScannedDocument {
  readonly kind: 'mrz';
  readonly primaryId?: string;
  readonly secondaryId?: string;
  readonly gender?: string;
  readonly issuer?: string;
  readonly nationality?: string;
  readonly dateOfBirth?: ScannedDate;
  readonly age?: number;
  readonly dateOfExpiry?: ScannedDate;
  readonly documentCode?: string;
  readonly documentType?: string | number;
  readonly optional1?: string;
  readonly optional2?: string;
  readonly text?: string;
}

export interface Scan {
  readonly isCancelled: boolean;
  readonly results?: readonly (ScannedIdentity | ScannedMrz | { kind: 'other'; state: string })[];
}

/** The scanner of documents, the plugin `CorvennaDocumentScanner` of the native project. */
export abstract class DocumentScanner {
  /**
   * Shows what the camera sees until documents are read or the owner closes the view. The settings
   * stand in document-scan.service.ts.
   */
  abstract scan(settings: object): Promise<Scan>;
}

/** Asks on a small sheet which document is to lie before the camera. */
export class BrowserDocumentScanner extends DocumentScanner {
  async scan(): Promise<Scan> {
    const { scanSample } = await import('./sample-documents');
    return scanSample();
  }
}
