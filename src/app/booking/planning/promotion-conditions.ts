/**
 * The server sends the conditions of a code in one line: its title and its items get one each. A "-" in the address of
 * a link stays there.
 */
export const promotionConditions = (text: string) =>
  text.replace(/-(?![^<>]*>)/, '<br>').replaceAll('.•', '.<br>• ');
