/** The settings of the site brand that this build is for: one file in `brands/`. */
export interface Brand {
  name: string
  /** The package name on the phone. Its last part is the site's key in the configuration database. */
  appId: string
  /** What players read, such as 1.2.0. Higher in each release, like `build`: some sites name the newest release by it. */
  version: string
  /** The number of the release, by which the other sites and the phone compare it. */
  build: number
  /** The address at which the app signs in to the database; empty for the app's own address. */
  identityUrl: string
  databaseUrl: string
  databaseKey: string
  /**
   * The SHA-1 fingerprint of the certificate of the package, if `databaseKey` is restricted to this app; else empty.
   */
  certificate: string
  /** Whether the database accepts only requests with an attestation token. */
  attestation: boolean
  /** A payment ends at addresses that contain this text, such as a host name; empty for none. */
  paymentExit: string
  /** The service that receives reports of games that do not start, and its key; empty for the app's own address. */
  errorReportUrl: string
  errorReportKey: string
  /** The path of a picture of the site that floats at the bottom of every page; empty for none. */
  floatingPicture: string
  /** The accounts that players can pay into show only their logos, in two columns. */
  accountLogos: boolean
  /** The code of the payment gateway whose page only works in the phone's browser; empty for none. */
  externalGateway: string
  /** Where players download the apps for poker and slot games: an address, or a path on the site; empty for none. */
  pokerClient: string
  slotClient: string
  /** An example, shown on the page about the slot client. */
  slotClientLogin: { userName: string; password: string }
  /** The brand's own text for one answer of the terms, about deposits by card, by language. */
  termsAnswer: Record<string, string>
}

declare const __BRAND__: Brand

export const brand = __BRAND__
