/** The settings of the site brand that this build serves: one file in `brands/`. */
export interface Brand {
  name: string
  /** The package name on the phone; its last part names the site in the configuration database. */
  appId: string
  version: string
  build: number
  /** Where the database service signs its readers in; empty for the app's own address. */
  identityUrl: string
  databaseUrl: string
  databaseKey: string
  /**
   * The SHA-1 fingerprint of the certificate that the package is signed with, where the key is good for this app alone;
   * else empty.
   */
  certificate: string
  /** Whether the database wants the phone to vouch for the app. */
  attestation: boolean
  /** Part of the addresses at which the site's payments end, such as a host; empty for none. */
  paymentExit: string
  /** The service that hears of games that do not start, and its key; empty for the app's own address. */
  errorReportUrl: string
  errorReportKey: string
  /** The path of a picture among the site's files that floats over the foot of every page; empty for none. */
  floatingPicture: string
  /** The code of the payment gateway whose page only works in the phone's browser; empty for none. */
  outsideGateway: string
  /** Where the apps of the poker room and of the slot games lie: an address, or a path on the site; empty for none. */
  pokerClient: string
  slotClient: string
  /** What a login of the slot client looks like. */
  slotClientLogin: { userName: string; password: string }
  /** A site's own wording of the terms about deposits by card, by language. */
  termsAnswer: Record<string, string>
}

declare const __BRAND__: Brand

export const brand = __BRAND__
