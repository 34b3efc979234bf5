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
  readonly customerId: string;
  readonly token: string;
  readonly imgProfileB64?: string;
  readonly insiderId?: string;
}
