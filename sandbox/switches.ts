/** What the company can turn on and off from one day to the next, and a test from one line to the next. */
export interface Switches {
  /** "KO" asks for an update, "KOT" lets the notice be closed, "BLK" blocks the app. */
  versionState: 'OK' | 'KO' | 'KOT' | 'BLK';
  needUpdate: boolean;
  monitoring: boolean;
}

export function createSwitches(): Switches {
  return { versionState: 'OK', needUpdate: false, monitoring: false };
}
