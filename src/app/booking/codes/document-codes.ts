import type { CodeOf } from './code-of.ts';

/** `tipoDocumento` of a traveller. */
export const DocumentTypeCode = {
  dni: 'D',
  pasaporte: 'P',
  nie: 'T',
  extranjero: 'I',
  /** A minor without an identity document. */
  menorSinDni: 'MB',
} as const;
export type DocumentTypeCode = CodeOf<typeof DocumentTypeCode>;

/** Document types of the card service and of scanned documents. */
export const IdentityDocumentType = { dni: 'DNI', pp: 'PP', nie: 'NIE' } as const;
export type IdentityDocumentType = CodeOf<typeof IdentityDocumentType>;

/** From the codes of members and cardholders. */
export function documentTypeFromCode(code: string): IdentityDocumentType {
  if (code === DocumentTypeCode.dni || code === 'DNI') return IdentityDocumentType.dni;
  const isPassport = code === DocumentTypeCode.pasaporte || code === 'PP';
  return isPassport ? IdentityDocumentType.pp : IdentityDocumentType.nie;
}

/** What the card service and its registers call them. */
export const CardDocumentCode = {
  [IdentityDocumentType.dni]: 'D',
  [IdentityDocumentType.pp]: 'P',
  [IdentityDocumentType.nie]: 'N',
} as const;

export interface DocumentOption {
  readonly code: string;
  readonly name: string;
}

/** Papers that prove a residence or a benefit. */
export const SupportingDocuments: readonly DocumentOption[] = [
  { code: '3', name: 'Cfdo. de Residencia del Ayto' },
  { code: '4', name: 'Cfdo. de Residencia menores sin DNI' },
  { code: '2', name: 'Cfdo. de Residencia del Ayto y NIE' },
  { code: '5', name: 'Senador o Diputado' },
  { code: '6', name: 'Militar' },
  { code: '7', name: 'Militar Residente' },
  { code: '8', name: 'Familia Numerosa Residente' },
  { code: '9', name: 'Familia Numerosa' },
  { code: 'X', name: 'Militar sin TIM con certificado acreditativo' },
  { code: 'L', name: 'Cfdo. de Resid. del Ayto y Cfdo. Resid. Larga Duración' },
  { code: 'F', name: 'Cfdo. de Resid. del Ayto y Tarj. Resid. Familiar UE' },
  { code: 'Z', name: 'Familiar de residente' },
];

const proofs = (codes: string): readonly DocumentOption[] =>
  SupportingDocuments.filter(({ code }) => codes.includes(code));

/** Papers that prove the residence of a cardholder. */
export const ResidentProofDocuments = {
  under18: proofs('3'),
  withNie: proofs('LF'),
  others: proofs('35'),
} as const;
