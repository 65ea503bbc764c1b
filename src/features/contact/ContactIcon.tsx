import {
  siFacebook,
  siGoogle,
  siInstagram,
  siLine,
  siSignal,
  siTelegram,
  siViber,
  siWechat,
  siWhatsapp,
  siX,
  siYoutube,
  siZalo
} from 'simple-icons'
import { type ContactIconName, type ContactKey, contactChannels } from '@/core/contactLinks.ts'
import { Icon, type IconName } from '@/ui/Icon.tsx'

const marks: Partial<Record<ContactIconName, { path: string }>> = {
  facebook: siFacebook,
  google: siGoogle,
  instagram: siInstagram,
  line: siLine,
  signal: siSignal,
  telegram: siTelegram,
  twitter: siX,
  viber: siViber,
  wechat: siWechat,
  whatsapp: siWhatsapp,
  youtube: siYoutube,
  zalo: siZalo
}

const icons: Partial<Record<ContactIconName, IconName>> = { aiChat: 'assistant', mail: 'mail', phone: 'phone' }

/** The mark by which players know a channel. */
export function ContactIcon({ channel, size = 22 }: { channel: ContactKey; size?: number }) {
  const { icon } = contactChannels[channel]
  const known = marks[icon]
  if (!known) return <Icon name={icons[icon] ?? 'chat'} size={size} />
  return (
    <svg viewBox="0 0 24 24" width={size} height={size} fill="currentcolor" aria-hidden="true">
      <path d={known.path} />
    </svg>
  )
}
