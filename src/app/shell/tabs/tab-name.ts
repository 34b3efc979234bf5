import { StringUtils } from '../../core/utilities/string-utils';

const ROOM = 10;

/** " MARIA DEL MAR " reads "Maria": the first name, as much of it as the tab has room for. */
export function tabName(name: string | undefined): string {
  const [firstName = ''] = (name ?? '').trim().split(/\s+/);
  return StringUtils.personName(firstName).slice(0, ROOM);
}
