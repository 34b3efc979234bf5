const NIF_SHAPE = /^[XYZ]?\d{5,8}[A-Z]$/;
const NIF_LETTERS = 'TRWAGMYFPDXBNJZSQVHLCKET';
const CIF_SHAPE = /^[ABCDEFGHJKLMNPQRSUVW]\d{7}[0-9A-Z]$/;
const CIF_LETTERS = 'JABCDEFGHI';

/** Without the blanks, dots and dashes that people write into it. */
export function plainNumber(text: string): string {
  return text.toUpperCase().replace(/[^A-Z0-9]/g, '');
}

/** However each was written: members of earlier days have whatever they typed. */
export const isSameDocument = (one: string, other: string): boolean =>
  plainNumber(one) === plainNumber(other);

export function hasNifShape(text: string): boolean {
  return NIF_SHAPE.test(text);
}

/** The number of an identity card (DNI) or of a foreigner (NIE), in upper case. */
export function isValidNif(text: string): boolean {
  if (!hasNifShape(text)) return false;
  const number = Number(
    text.slice(0, -1).replace(/^[XYZ]/, (letter) => `${'XYZ'.indexOf(letter)}`),
  );
  return text.at(-1) === NIF_LETTERS[number % 23];
}

/** The tax number of a company, in upper case. It ends in a digit or in the letter for that digit. */
export function isValidCif(text: string): boolean {
  if (!CIF_SHAPE.test(text)) return false;
  const sum = [...text.slice(1, 8)].reduce((total, digit, index) => {
    const isDoubled = index % 2 === 0;
    const value = Number(digit) * (isDoubled ? 2 : 1);
    return total + Math.floor(value / 10) + (value % 10);
  }, 0);
  const control = (10 - (sum % 10)) % 10;
  return text.endsWith(String(control)) || text.endsWith(CIF_LETTERS[control]);
}
