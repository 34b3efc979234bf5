/**
 * Every key under which the app keeps something on the device. Surveys add one each, made of a
 * prefix and the survey's identifier. The chosen language stands in the page's own storage, as `lang`.
 */
export const StorageKey = {
  /** `AuthData` */
  authData: 'AUTHDATA',
  /** `UserData` */
  loginUserData: 'LOGINUSERDATA',
  /** `LoginCredentials` */
  loginData: 'LOGINDATA',
  /**
   * `{ user }`: the document number of who signs in by biometrics; it survives a logout. From earlier
   * versions of the app `LoginCredentials`.
   */
  biometricData: 'BIOMETRIC-DATA',
  /** When the device last had nothing to recognise its owner by. */
  noCompatible: 'NO-COMPATIBLE',
  /** True once the introduction was opened. */
  firstTime: 'FIRSTTIME',
  /** The parts of the last link that opened the app. */
  deepLinkData: 'deepLinkData',
  /** The app's version when consent was last asked for. */
  versionApp: 'VERSION_APP',
  /** True or false: how the traveller answered when asked for notifications. */
  notifications: 'NOTIFICATIONS',
  /** True from the first start of an installation on. */
  installed: 'INSTALLED',
  mockMode: 'MOCK_MODE',
  /** How often the card service's tooltip was shown. */
  quaylineTooltipShown: 'N_QUAYLINE_TOOLTIP_SHOWN',
  /** What the payment of each booking came to. */
  bookingList: 'bookingList',
  /** Payments whose end isn't known yet, with what is paid for. */
  openPayments: 'OPEN_PAYMENTS',
  /** Points of which nobody knows yet whether they were spent. It survives a logout. */
  openSpendings: 'OPEN_SPENDINGS',
  /** Cards of the card service of which nobody knows yet whether they were made. It survives a logout. */
  openCards: 'OPEN_CARDS',
  /** The names of ports that came after this app, by code. */
  newPorts: 'NEW_PORTS',
  /** Bookings whose boarding passes were opened, for a quay without a network. */
  boardingPasses: 'BOARDING_PASSES',
  /** The locators of trips that were added by hand, each with the document that finds it. */
  attachedBookings: 'ATTACHED_BOOKINGS',
} as const;

/** Passwords, tokens, who the member is and who travels: only in the phone's encrypted store. */
export const SECURE_KEYS: ReadonlySet<string> = new Set([
  StorageKey.authData,
  StorageKey.loginUserData,
  StorageKey.loginData,
  StorageKey.biometricData,
  StorageKey.boardingPasses,
  StorageKey.attachedBookings,
  StorageKey.openSpendings,
  StorageKey.openCards,
  StorageKey.openPayments,
]);

/** What the rows of a kept list have to hold for whoever reads them. */
export const ROW_PARTS: Readonly<Record<string, readonly string[] | undefined>> = {
  // Texts.
  [StorageKey.deepLinkData]: ['length'],
  [StorageKey.bookingList]: ['bookingId'],
  [StorageKey.openPayments]: ['openedAt', 'payment.localizador', 'payment.importe'],
  [StorageKey.openSpendings]: ['payer', 'spending.kind', 'before.entries'],
  [StorageKey.openCards]: ['subject', 'quaylineUserId', 'sentAt'],
  [StorageKey.boardingPasses]: ['trip.locator', 'trip.departure.day', 'cards'],
  [StorageKey.attachedBookings]: ['localizador', 'documento'],
};
