import {
  DocumentTypeCode,
  type DocumentOption,
  SupportingDocuments,
} from '../codes/document-codes';
import { EuCountries } from '../codes/eu-countries';
import { DiscountOptionCode } from '../codes/residence-codes';
import { PassengerTypeCode } from '../codes/traveller-codes';

const { dni, pasaporte, nie, extranjero, menorSinDni } = DocumentTypeCode;

const isChild = (tipology: string): boolean =>
  tipology === PassengerTypeCode.m || tipology === PassengerTypeCode.b;

/** What decides which documents a traveller can show. */
interface DocumentsQuestion {
  /** "A" adult, "O" senior, "J" young, "M" minor, "B" baby. */
  readonly tipology: string;
  /** Code of a country. */
  readonly nationality: string;
  /** Under which everybody in the booking travels. */
  readonly residence: DiscountOptionCode;
  /** A port of the booking lets nobody in without a passport. */
  readonly isPassportOnly: boolean;
  /** One of the booked crossings is international. */
  readonly isInternational: boolean;
  /** The booking has a discount for who somebody is, which a passport doesn't prove. */
  readonly hasBenefit: boolean;
}

/** In the order in which they are offered; the first one is chosen until the traveller says otherwise. */
export function documentTypesOffered(question: DocumentsQuestion): readonly DocumentTypeCode[] {
  const { tipology, isPassportOnly, hasBenefit } = question;
  if (isPassportOnly) return [pasaporte];
  const provesNothing: readonly string[] = hasBenefit ? [pasaporte, extranjero] : [];
  const types = adultDocuments(question).filter((type) => !provesNothing.includes(type));
  return isChild(tipology) ? [...types, menorSinDni] : types;
}

function adultDocuments({
  tipology,
  nationality,
  residence,
  isInternational,
}: DocumentsQuestion): readonly DocumentTypeCode[] {
  const isSpanish = nationality === 'ES';
  if (residence === DiscountOptionCode.baleares) {
    return isSpanish && !isInternational ? [dni] : [nie];
  }
  if (isSpanish) return [dni, pasaporte];
  const isResidentOnTheStrait =
    residence === DiscountOptionCode.ceuta || residence === DiscountOptionCode.melilla;
  if (isResidentOnTheStrait && !isChild(tipology)) return [nie];
  return [nie, extranjero, pasaporte];
}

/** What decides which papers prove a traveller's residence. */
interface ProofQuestion {
  readonly tipology: string;
  readonly nationality: string;
  readonly documentType: string;
  /** `DD/MM/YYYY`, or empty. */
  readonly birthDate: string;
  readonly thisYear: number;
  /** The army's own papers will do as well. */
  readonly takesMilitaryPapers: boolean;
}

/** The papers of which a resident has to have one. */
export function residenceProofs(question: ProofQuestion): readonly DocumentOption[] {
  const codes = proofCodes(question) + (question.takesMilitaryPapers ? '6X' : '');
  return SupportingDocuments.filter(({ code }) => codes.includes(code));
}

function proofCodes(question: ProofQuestion): string {
  const { tipology, nationality, documentType, birthDate, thisYear } = question;
  const isEuropean = EuCountries.some(({ code }) => code === nationality);
  const ofNationality = nationality === 'ES' ? '3' : isEuropean ? '2' : 'LF';
  if (isChild(tipology)) {
    if (documentType === menorSinDni) return '4Z';
    return isEuropean ? `${ofNationality}Z` : ofNationality;
  }
  const birthYear = Number(birthDate.split('/')[2]);
  const isYoung = thisYear - birthYear < 18;
  return ofNationality + (nationality === 'ES' ? '5' : '') + (isYoung ? 'Z' : '');
}
