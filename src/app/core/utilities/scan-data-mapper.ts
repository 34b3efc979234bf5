/** Turns the codes that the document scan reads off a card into the app's own. */
export const ScanDataMapper = {
  getGender(scanned: string): 'H' | 'M' | 'O' {
    return scanned === 'H' || scanned === 'M' ? scanned : 'O';
  },

  getDocumentType(scanned: string): 'DNI' | 'NIE' | 'PP' {
    if (scanned === 'D') return 'DNI';
    return scanned === 'N' ? 'NIE' : 'PP';
  },
};
