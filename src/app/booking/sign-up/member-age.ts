import { DateUtils } from '../../core/utilities/date-utils';
import { isInRange } from '../rules/birth-dates';

/** Members are of age: the last day on which they can be born. */
export const lastBirthDate = (): string => DateUtils.moveDay(DateUtils.today(), { years: -18 });

export const isOfAge = (birthDate: string): boolean =>
  isInRange(birthDate, { min: '01/01/1900', max: lastBirthDate() });
