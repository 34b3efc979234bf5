import { NumberUtils } from '../utilities/number-utils';
import { withFields } from './with-fields';

/**
 * An answer with numbers in the fields of these names, at any depth, though they came as texts, which sums would join
 * or take for nothing. Where there is none, the field is null or what `otherwise` says.
 */
export function withNumbers<T>(answer: T, names: RegExp, otherwise?: number): T {
  const read = (value: unknown) => withNumbers(value, names, otherwise);
  if (Array.isArray(answer)) return answer.map(read) as T;
  if (typeof answer !== 'object' || answer === null) return answer;
  return withFields(answer, (value, name) =>
    typeof value === 'string' && names.test(name)
      ? NumberUtils.toNumber(value, otherwise)
      : read(value),
  );
}
