import { type Merchant, merchantOf } from './merchants.ts'
import { filled, flag, type JsonRecord, number, record, text } from './read.ts'

/** The settings of the site in the configuration database, such as its address. */
export interface RemoteConfig {
  apkUrl: string
  baseUrl: string
  cssBaseUrl: string
  dKey: string
  isPaymentGatewayShown: boolean
  theme: string
  version: string
  xApiKey: string
  passCharacters: boolean
  jackpotAlignment: boolean
  merchant: Merchant
  analytics: boolean
  showMerchantLogo: boolean
  agentLogoOnPlatformInfo: boolean
  sportsBanner: boolean
  demoBeforeLogin: boolean
  showProgressJackpot: boolean
  hideProgressJackpotText: boolean
  moreDatePickerOptions: boolean
  versionUpdate?: VersionUpdate
  margin?: Margin
}

export interface VersionUpdate {
  minSupportedVersion: number
  /** Any value but "new" makes the update required. */
  template: string
  versionCode: number
}

export interface Margin {
  top: number
  left: number
  right: number
  bottom: number
}

export function readRemoteConfig(value: unknown): RemoteConfig {
  const json = record(value)
  return {
    apkUrl: text(json.apkUrl),
    baseUrl: siteAddress(text(json.baseUrl).trim()),
    cssBaseUrl: text(json.cssBaseUrl),
    dKey: text(json['d-key']),
    isPaymentGatewayShown: flag(json.isPaymentGatewayShown),
    theme: text(json.theme),
    version: text(json.version),
    xApiKey: text(json['x-api-key']),
    passCharacters: flag(json['pass-characters']),
    jackpotAlignment: flag(json['jackport-alignment']),
    merchant: merchantOf(text(json.merchant)),
    analytics: flag(json.analytics),
    showMerchantLogo: flag(json.showMerchantLogo, true),
    agentLogoOnPlatformInfo: flag(json.isAgentLogoShowOnPlatformInfo),
    sportsBanner: flag(json['is-saba-sports-banner']),
    demoBeforeLogin: flag(json.isDemoLaunchBeforeLoginAllowed),
    showProgressJackpot: flag(json.showProgressJackpot, true),
    hideProgressJackpotText: flag(json.hideProgressJackpotText),
    moreDatePickerOptions: flag(json.showMoreDatePickerOptions, true),
    versionUpdate: json.version_update ? readVersionUpdate(record(json.version_update)) : undefined,
    margin: json.margin ? readMargin(record(json.margin)) : undefined
  }
}

/**
 * Written as web views write addresses, so that the two can be compared. Ends with a slash, because paths are appended to it.
 * Empty if the text is no address.
 */
function siteAddress(address: string): string {
  if (!/^https?:/i.test(address) || !URL.canParse(address)) return ''
  const { href } = new URL(address)
  return href.endsWith('/') ? href : `${href}/`
}

const readVersionUpdate = (json: JsonRecord): VersionUpdate => ({
  minSupportedVersion: number(json.min_supported_version, 1),
  template: text(filled(json.template, 'new')),
  versionCode: number(json.version_code, 1)
})

const readMargin = (json: JsonRecord): Margin => ({
  top: number(json.top),
  left: number(json.left),
  right: number(json.right),
  bottom: number(json.bottom)
})

export interface VersionCheck {
  updateAvailable: boolean
  updateRequired: boolean
}

export function checkAppVersion(config: RemoteConfig, app: { version: string; build: number }): VersionCheck {
  const update = config.versionUpdate
  if (!update) {
    const older = config.version !== '' && isOlderVersion(app.version, config.version)
    return { updateAvailable: older, updateRequired: older }
  }
  const updateRequired = app.build < update.minSupportedVersion || update.template !== 'new'
  return { updateRequired, updateAvailable: updateRequired || app.build < update.versionCode }
}

function isOlderVersion(version: string, other: string): boolean {
  const [ours, theirs] = [version, other].map((dotted) => dotted.split('.').map((part) => number(part)))
  for (let part = 0; part < 3; part++) {
    const difference = (ours?.[part] ?? 0) - (theirs?.[part] ?? 0)
    if (difference !== 0) return difference < 0
  }
  return false
}
