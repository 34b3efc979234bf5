export const CODE_LENGTH = 6;

export const boxesOf = (code: string): readonly string[] =>
  Array.from({ length: CODE_LENGTH }, (_, place) => code[place] ?? '');

/** What the boxes hold once one of them holds this text: a character, a pasted code or nothing. */
export function typedInto(
  boxes: readonly string[],
  index: number,
  text: string,
): readonly string[] {
  const typed = text.replace(/\s/g, '');
  if (typed.length >= CODE_LENGTH) return boxesOf(typed);
  // A box that was not empty holds the new character beside its old one. It belongs into the next box
  // if that one has just been emptied.
  const goesOn = boxes[index + 1] === '' && typed.startsWith(boxes[index]);
  const added = typed.length > 1 && !goesOn ? typed.replace(boxes[index], '') : typed;
  return boxes.map((digit, place) =>
    place === index ? added.charAt(0) : (added[place - index] ?? digit),
  );
}

/** "Corvenna: 123456" holds the code after its first colon. What the phone wants to see stands below it. */
export function codeInMessage(text: string): string {
  return text.split(':')[1]?.split('#')[0].split('\n')[0].trim() ?? '';
}
