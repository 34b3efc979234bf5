/** What is fixed when the app is built. Everything else comes from the configuration file. */
export interface Environment {
  readonly production: boolean;
  /** Relative to the page, so that it also holds inside the phone's web view. */
  readonly configFilePath: string;
}
