/** The member's login token, as it is kept on the device. */
export interface AuthData {
  readonly token: string;
}

export interface LoginCredentials {
  /** The document number in upper case. */
  readonly user: string;
  readonly password: string;
}

/** What the server tells of a member who has just signed in. Any further fields are kept too. */
export interface MemberLogin {
  /** Empty while nobody is signed in. */
  readonly customerId: string;
  readonly imgProfileB64: string;
  /** Sent by the calls of the club and of the card service. */
  readonly token: string;
  readonly insiderId: string;
}
