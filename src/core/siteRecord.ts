import { plainText } from './htmlToText.ts'
import {
  countryLanguages,
  defaultLanguage,
  defaultLanguages,
  type LanguageRecord,
  normaliseLanguageCode
} from './languages.ts'
import { filled, flag, isEmpty, type JsonRecord, list, record, text, texts } from './read.ts'

/** The `website_settings` of the site record. */
export interface SiteSettings {
  pusher_key: string
  pusher_cluster: string
  webTitle: string
  /** HTML for the home screen. */
  homeNotice: string
  chatUrl: string
  /** The first of the site's addresses. */
  webUrl: string
  /** False during maintenance. */
  isOpen: boolean
  isMobileBottomBar: boolean
  isMobileBottomBarExternalLink: boolean
  custom_menu_title: string
  isOnCustomMenu: boolean
  isOnCustomMenu2: boolean
  is_email_subscription: boolean
  /** Undefined if the site does not send it. */
  isOffReferralMenu?: boolean
  progressive_img: string
  progressive_img_mobile: string
  websiteLogo_mobile: string
  currencyCode: string
  has_otp_refferal: boolean
  social_login: boolean
  fifa_worldcup_page_enabled: boolean
}

/** The site record: everything that the site sends about itself. */
export interface SiteRecord {
  exception: string
  message: string
  settings?: SiteSettings
  announcement: string
  agentTitle: string
  /** Comes before the path of every picture. */
  baseFileUrl: string
  countryName: string
  countryCode: string
  themeNumber: string
  languages: LanguageRecord[]
  /** The names of the site's game categories, in its order. */
  categories: string[]
  countries: CountryDialCode[]
  footerPaymentLogos: ImageRef[]
  passwordPattern: string
  forceResetPassword: boolean
  forceResetUsername: boolean
  forceResetContact: string
  showCommissionRebate: boolean
  showComplaintForm: boolean
  hideMemberLevel: boolean
  passwordResetBySms: boolean
  luckyDraw: boolean
  megaPrize: boolean
  aiChatProvider: string
  telegramBot: string
  stickyPromo: boolean
  /** The raw response. Fields that only one feature needs are read from here. */
  json: JsonRecord
}

export interface CountryDialCode {
  code: string
  name: string
  phone: string
}

export interface ImageRef {
  src: string
  alt: string
}

function readSettings(json: JsonRecord): SiteSettings {
  return {
    pusher_key: text(json.pusher_key),
    pusher_cluster: text(json.pusher_cluster),
    webTitle: text(json.webTitle),
    // Sites misuse this field for a notice. Its links to APK files have another address in the app.
    homeNotice: text(json.googleAnalytics).replaceAll('.apk', '/apkfile'),
    chatUrl: text(json.chatUrl),
    webUrl: text(json.webUrl).split(',')[0]?.trim() ?? '',
    isOpen: flag(json.websiteStatus),
    isMobileBottomBar: flag(json.isMobileBottomBar),
    isMobileBottomBarExternalLink: flag(json.isMobileBottomBarExternalLink),
    custom_menu_title: text(json.custom_menu_title),
    isOnCustomMenu: flag(json.isOnCustomMenu),
    isOnCustomMenu2: flag(json.isOnCustomMenu2),
    is_email_subscription: text(json.is_email_subscription) === '1',
    isOffReferralMenu: readOffSwitch(json.isOffReferralMenu),
    progressive_img: text(json.progressive_img),
    progressive_img_mobile: text(json.progressive_img_mobile),
    websiteLogo_mobile: text(json.websiteLogo_mobile),
    currencyCode: text(json.currencyCode),
    has_otp_refferal: flag(json.has_otp_refferal),
    social_login: flag(json.social_login),
    fifa_worldcup_page_enabled: flag(filled(json.fifa_worldcup_page_enabled, json.FifaWorldcupPageEnabled))
  }
}

export function readSiteRecord(value: unknown): SiteRecord {
  const { website_settings, ...rest } = record(value)
  // The site also sends the secret key of its realtime service. The app does not need it and must not store it.
  const { pusher_secret: _, ...settings } = record(website_settings)
  const json: JsonRecord = website_settings ? { ...rest, website_settings: settings } : rest
  const languages = list(json.agent_lang_opts, (option, key) => ({
    code: text(option.code, key),
    name: text(option.name) || text(option.code, key)
  }))
  return {
    exception: text(json.exception),
    message: text(json.message),
    // If the site reports an exception, it is closed, and its settings do not count.
    settings: website_settings && !json.exception ? readSettings(settings) : undefined,
    announcement: plainText(json.annoucement),
    agentTitle: text(json.agent_title),
    baseFileUrl: text(json.base_file_url),
    countryName: text(json.country_name),
    countryCode: text(json.country_code),
    themeNumber: text(json.theme_number),
    languages: languages.length > 0 ? languages : languagesByCode(json.agent_lang_opts),
    categories: texts(json.categories),
    countries: readCountries(json.countryList),
    footerPaymentLogos: list(json.footer_payment_logos, (logo) => ({ src: text(logo.src), alt: text(logo.alt) })),
    passwordPattern: text(json.register_pwd_regex),
    forceResetPassword: flag(json.force_reset_pwd),
    forceResetUsername: flag(json.force_reset_username),
    forceResetContact: text(json.force_reset_email_phone),
    showCommissionRebate: flag(json.is_show_commission_rebate),
    showComplaintForm: flag(json.is_show_complaint_form),
    hideMemberLevel: readOffSwitch(json.is_hide_member_level_page) ?? true,
    passwordResetBySms: flag(filled(json.isPwdResetSmsAllowed, json.isPwdresetsmsAllowed)),
    luckyDraw: flag(json.is_lucky_draw),
    megaPrize: flag(json.is_mega_prize),
    aiChatProvider: text(record(record(json.liveChatDetails).liveChatUrl).ai_chat_provider),
    telegramBot: text(json.telegram_bot),
    stickyPromo: flag(json.is_sticky_promo),
    json
  }
}

export const readCountries = (value: unknown): CountryDialCode[] =>
  list(value, (country, key) => ({
    code: text(country.code, key),
    name: text(country.name),
    phone: text(country.phone).replace('+', '')
  }))

/** The details that the player has to enter before anything else. */
export const requiredDetails = (siteRecord: SiteRecord) => ({
  userName: siteRecord.forceResetUsername,
  email: siteRecord.forceResetContact.toLowerCase().includes('email'),
  mobile: siteRecord.forceResetContact.toLowerCase().includes('mobile')
})

export const withoutFields = ({ json }: SiteRecord, fields: string[]): SiteRecord =>
  readSiteRecord({ ...json, ...Object.fromEntries(fields.map((field) => [field, undefined])) })

/** The record is stored unencrypted, so it must not contain data of the player, such as the e-mail address. */
export const withoutPlayer = ({ json }: SiteRecord): JsonRecord =>
  Object.fromEntries(Object.entries(json).filter(([field]) => !/^(user|player|member)_/.test(field)))

/**
 * Reads a setting that hides something: false only for "0", "false" and "no"; undefined if the site does not send it.
 */
const readOffSwitch = (value: unknown): boolean | undefined =>
  isEmpty(value) ? undefined : !['0', 'false', 'no'].includes(text(value).toLowerCase())

/** Some sites send their languages as a table from code to name. */
function languagesByCode(value: unknown): LanguageRecord[] {
  const languages = Object.entries(record(value)).flatMap(([code, name]) =>
    typeof name === 'string' ? [{ code, name }] : []
  )
  return languages.length > 0 ? languages : defaultLanguages
}

/**
 * The language to change to; undefined to keep the current one. At the first start, and if the site no longer offers
 * the current language, this is the language of the site's country, or else one that the site offers.
 */
export function nextLanguage(
  { languages, countryCode }: SiteRecord,
  current: LanguageRecord | undefined
): LanguageRecord | undefined {
  const offered = (code: string) =>
    languages.find((language) => normaliseLanguageCode(language.code) === normaliseLanguageCode(code))
  if (current && offered(current.code)) return undefined
  const codes = [countryLanguages[countryCode.toLowerCase()] ?? countryCode, countryCode, defaultLanguage.code]
  return codes.map(offered).find(Boolean) ?? languages[0]
}
