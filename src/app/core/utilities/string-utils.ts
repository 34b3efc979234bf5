type Text = string | null | undefined;

/** Free of imports, so that the sandbox writes its pages with it. */
export const StringUtils = {
  contains: (text: Text, part: string) => text?.includes(part),

  endsWith: (text: Text, end: string) => text?.endsWith(end),

  /** Replaces the first occurrence. */
  replace: (text: Text, pattern: string, replacement: string) =>
    text?.replace(pattern, () => replacement),

  /** How often the regular expression matches. */
  nRepeats: (text: Text, pattern: string) => text?.match(new RegExp(pattern, 'g'))?.length ?? 0,

  /** "SAN ANTONIO" becomes "San antonio". */
  toCapitalizeCase: (text: Text) =>
    text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '',

  /** "SAN ANTONIO" becomes "San Antonio". */
  everyWordToCapitalizeCase: (text: Text) =>
    text?.split(' ').map(StringUtils.toCapitalizeCase).join(' ') ?? '',

  /** "JEAN-PIERRE O'NEILL" becomes "Jean-Pierre O'Neill". People who write both kinds of letters know their name. */
  personName: (name: Text) => {
    if (!name || (name !== name.toUpperCase() && name !== name.toLowerCase())) return name ?? '';
    return name
      .toLowerCase()
      .replace(/(^|[\s'’-])(\p{L})/gu, (_, before, letter) => before + letter.toUpperCase());
  },

  /** For names of places and things: what comes in capitals only is made readable. */
  fromCapitals: (text: string) =>
    text === text.toUpperCase() ? StringUtils.everyWordToCapitalizeCase(text) : text,

  /** "Almería" becomes "Almeria". */
  stripAccents: (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, ''),

  /** For finding a name however it is written: " Almería" becomes "almeria". */
  toPlain: (name: string) => StringUtils.stripAccents(name).trim().toLowerCase(),

  /** All that a place is looked for by, in plain letters: "Eivissa" as "Ibiza" too. */
  toFindable: (name: string) => {
    const plain = StringUtils.toPlain(name);
    return `${plain}\n${plain.replace('eivissa', 'ibiza')}`;
  },

  /** An e-mail address that takes two lines is broken after its sign, and not within a word. */
  breakableAddress: (address: string) => address.replace('@', '@\u200b'),

  /** For a text that stands within markup. */
  toMarkup: (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`),

  isSameName: (one: string, other: string) =>
    StringUtils.toPlain(one) === StringUtils.toPlain(other),
};
