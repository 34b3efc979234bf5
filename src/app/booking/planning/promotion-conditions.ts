/** The server sends the conditions of a code in one line: its title and its items get one each. */
export const promotionConditions = (text: string) =>
  text.replace('-', '<br>').replaceAll('.•', '.<br>• ');
