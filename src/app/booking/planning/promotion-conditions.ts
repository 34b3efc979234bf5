/** The server sends the conditions of a code in one line: its title and its first item get one each. */
export const promotionConditions = (text: string) =>
  text.replace('.•', '<br>. •').replace('-', '<br>');
