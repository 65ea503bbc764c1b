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

/** A brand's own logo, or one of our icons. */
const icons: Record<ContactIconName, { path: string } | IconName> = {
  aiChat: 'assistant',
  chat: 'chat',
  facebook: siFacebook,
  google: siGoogle,
  instagram: siInstagram,
  line: siLine,
  mail: 'mail',
  phone: 'phone',
  signal: siSignal,
  skype: 'chat',
  telegram: siTelegram,
  twitter: siX,
  viber: siViber,
  wechat: siWechat,
  whatsapp: siWhatsapp,
  youtube: siYoutube,
  zalo: siZalo
}

export function ContactIcon({ channel, size = 22 }: { channel: ContactKey; size?: number }) {
  const icon = icons[contactChannels[channel].icon]
  if (typeof icon === 'string') return <Icon name={icon} size={size} />
  return (
    <svg viewBox="0 0 24 24" width={size} height={size} fill="currentcolor" aria-hidden="true">
      <path d={icon.path} />
    </svg>
  )
}
