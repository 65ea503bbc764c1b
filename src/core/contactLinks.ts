import type { UiText } from '@/locales/keys.ts'
import { record, text } from './read.ts'
import type { SiteRecord } from './siteRecord.ts'

// The channels to customer service. Their keys are the names that the site uses.

export type ContactIconName =
  | 'aiChat'
  | 'chat'
  | 'facebook'
  | 'google'
  | 'instagram'
  | 'line'
  | 'mail'
  | 'phone'
  | 'signal'
  | 'skype'
  | 'telegram'
  | 'twitter'
  | 'viber'
  | 'wechat'
  | 'whatsapp'
  | 'youtube'
  | 'zalo'

export interface ContactChannel {
  label: UiText
  icon: ContactIconName
  /** The address that opens the channel. */
  link: (value: string) => string
}

/** Brand names are the same in every language, so they have no entry in `src/locales`. */
const brandName = (name: string): UiText => ({ literal: name })

const same = (value: string) => value
/** Sites often leave the scheme of an address out. */
export const withScheme = (value: string) => (/^[a-z-]+:/i.test(value) ? value : `https://${value}`)
const telegram = (value: string) => `https://t.me/${value}`

const whatsapp: ContactChannel = {
  label: brandName('WhatsApp'),
  icon: 'whatsapp',
  link: (value) => `https://api.whatsapp.com/send?phone=${encodeURIComponent(value)}`
}
const wechat: ContactChannel = {
  label: 'WeChat',
  icon: 'wechat',
  link: (value) => (value.includes('://') ? value : `weixin://dl/chat?${encodeURIComponent(value)}`)
}

export const contactChannels = {
  email: { label: 'E-mail', icon: 'mail', link: (value) => `mailto:${value}` },
  phone: { label: 'HotLine', icon: 'phone', link: (value) => `tel:${value}` },
  skype: { label: brandName('Skype'), icon: 'skype', link: (value) => `skype:${value}?chat` },
  line: { label: brandName('LINE'), icon: 'line', link: (value) => `https://line.me/ti/p/~${value}` },
  wechat_url: { ...wechat, link: withScheme },
  wechat,
  whatsapp,
  whatsapp_2: whatsapp,
  whatsapp_3: whatsapp,
  fb_url: { label: brandName('Facebook'), icon: 'facebook', link: withScheme },
  twitter_url: { label: brandName('Twitter'), icon: 'twitter', link: withScheme },
  ig_url: { label: brandName('Instagram'), icon: 'instagram', link: withScheme },
  google_url: { label: brandName('Google'), icon: 'google', link: withScheme },
  YoutubeUrl: { label: brandName('YouTube'), icon: 'youtube', link: withScheme },
  TelegramName: { label: brandName('Telegram'), icon: 'telegram', link: telegram },
  Telegram: { label: brandName('Telegram'), icon: 'telegram', link: telegram },
  telegram_group_link: {
    label: brandName('Telegram'),
    icon: 'telegram',
    link: (value) => (value.startsWith('http') ? value : telegram(value))
  },
  Viber: {
    label: brandName('Viber'),
    icon: 'viber',
    link: (value) => `viber://chat?number=${encodeURIComponent(value)}`
  },
  Zalo: { label: brandName('Zalo'), icon: 'zalo', link: (value) => `zalo://chat?number=${encodeURIComponent(value)}` },
  LiveChatUrl: { label: 'LiveChat', icon: 'chat', link: same },
  AILiveChatUrl: { label: 'AILiveChat', icon: 'aiChat', link: same },
  cs_signal_id: { label: brandName('Signal'), icon: 'signal', link: (value) => `https://signal.me/#p/+${value}` },
  /** A picture among the site's files. */
  cs_signal_qr: { label: 'Signal QR Code', icon: 'signal', link: (value) => `/ImageFile/${value}` }
} satisfies Record<string, ContactChannel>

export type ContactKey = keyof typeof contactChannels

/** The site's number, name or address for a channel; empty if it has none. */
function contactValue(siteRecord: SiteRecord, key: ContactKey): string {
  if (key === 'LiveChatUrl') return siteRecord.settings?.chatUrl ?? ''
  if (key === 'AILiveChatUrl') return siteRecord.aiChatProvider
  return text(contacts(siteRecord)[key === 'Telegram' ? 'TelegramName' : key])
}

const hasChannel = (siteRecord: SiteRecord, key: ContactKey): boolean => contactValue(siteRecord, key).trim() !== ''

/** The text below the name of a channel. Web addresses are not made for people to read, so they are left out. */
export const contactText = (siteRecord: SiteRecord, key: ContactKey): string =>
  /_url$|Url$|_link$/.test(key) ? '' : contactValue(siteRecord, key)

/** The address that opens a channel, if the site has it. */
export function contactLink(siteRecord: SiteRecord, key: ContactKey): string | undefined {
  const value = contactValue(siteRecord, key)
  return value === '' ? undefined : contactChannels[key].link(value)
}

const liveChatCandidates: ContactKey[] = [
  'AILiveChatUrl',
  'LiveChatUrl',
  'Zalo',
  'whatsapp',
  'whatsapp_2',
  'whatsapp_3',
  'TelegramName',
  'telegram_group_link',
  'cs_signal_id'
]

/** The site's own chats, and the messengers that it lists. */
export const liveChatChannels = (siteRecord: SiteRecord): ContactKey[] =>
  availableChannels(siteRecord, liveChatCandidates, 'DisplayedColumns')

/** The live chat, and the channels that the site lists for its home screen. A listed AI assistant comes first. */
export function homeChannels(siteRecord: SiteRecord): ContactKey[] {
  // The QR code is a picture, which a tap cannot open.
  const listed = listedChannels(siteRecord, 'DisplayedColumns2').filter((key) => key !== 'cs_signal_qr')
  const assistant = listed.filter((key) => key === 'AILiveChatUrl')
  return availableChannels(
    siteRecord,
    [...new Set<ContactKey>([...assistant, 'LiveChatUrl', ...listed])],
    'DisplayedColumns2'
  )
}

/** The channels that the site lists for its contact page, in its order. If it lists none, its own chats. */
export function contactPageChannels(siteRecord: SiteRecord): ContactKey[] {
  const channels = listedChannels(siteRecord, 'DisplayedColumns').filter((key) => hasChannel(siteRecord, key))
  return channels.length > 0 ? channels : ownChats(siteRecord)
}

const ownChats = (siteRecord: SiteRecord): ContactKey[] =>
  (['LiveChatUrl', 'AILiveChatUrl'] as const).filter((key) => hasChannel(siteRecord, key))

/** The chat that a single button opens, also if the site has none: then the player reads that. */
export const mainChat = (siteRecord: SiteRecord): ContactKey => ownChats(siteRecord)[0] ?? 'LiveChatUrl'

/** Sites write the keys in any letter case. */
function listedChannels(siteRecord: SiteRecord, field: string): ContactKey[] {
  const keys = Object.keys(contactChannels) as ContactKey[]
  return [
    ...new Set(listedNames(siteRecord, field).flatMap((name) => keys.filter((key) => key.toLowerCase() === name)))
  ]
}

const listedNames = (siteRecord: SiteRecord, field: string): string[] =>
  text(contacts(siteRecord)[field])
    .split(',')
    .map((key) => key.trim().toLowerCase())

/** The candidates that the site has. If it has none of them, one chat is offered all the same. */
function availableChannels(siteRecord: SiteRecord, candidates: ContactKey[], field: string): ContactKey[] {
  const names = listedNames(siteRecord, field)
  const currency = siteRecord.settings?.currencyCode.toLowerCase()
  const available = candidates.filter((key) => {
    if (!hasChannel(siteRecord, key)) return false
    if (key === 'LiveChatUrl' || key === 'AILiveChatUrl') return true
    if (key === 'Zalo' && currency !== 'vnd') return false
    if (key.startsWith('whatsapp') && currency !== 'idr') return false
    return names.includes(key.toLowerCase())
  })
  if (available.length > 0) return available
  return [mainChat(siteRecord)]
}

const contacts = (siteRecord: SiteRecord) => record(siteRecord.json.babysite_cs_contacts)
