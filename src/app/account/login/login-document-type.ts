import { type DocumentOption, DocumentTypeCode } from '../../booking/codes/document-codes';

/** Documents that a member is known by. Names that are no translation key are shown as they stand. */
export const LoginDocumentType: readonly DocumentOption[] = [
  { code: DocumentTypeCode.dni, name: 'DNI' },
  { code: DocumentTypeCode.nie, name: 'NIE' },
  { code: DocumentTypeCode.pasaporte, name: 'LOGIN.PASSPORT' },
  { code: DocumentTypeCode.extranjero, name: 'LOGIN.FOREIGN_IDENTITY_DOCUMENT' },
];
