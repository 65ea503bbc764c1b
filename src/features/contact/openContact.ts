import { type ContactKey, contactChannels, contactLink, mainChat } from '@/core/contactLinks.ts'
import { configuration } from '@/services/configuration.ts'
import { translate } from '@/services/language.ts'
import { openExternal } from '@/services/phone/openExternal.ts'
import { showToast } from '@/services/popups.ts'
import { openWebPage } from '@/services/webPage.ts'

/** A live chat opens inside the app, every other channel in an app of its own. */
export async function openContact(channel: ContactKey): Promise<void> {
  const name = translate(contactChannels[channel].label)
  const address = contactLink(configuration().siteRecord, channel)
  if (!address)
    showToast({ literal: translate('Contact information for {channel} is not available.', { channel: name }) })
  else if (channel === 'LiveChatUrl' || channel === 'AILiveChatUrl') {
    openWebPage({ content: address, title: name })
  } else if (!(await openExternal(address))) {
    showToast({
      literal: translate('Unable to open {channel}. Please check if the app is installed.', { channel: name })
    })
  }
}

export const openMainChat = (): Promise<void> => openContact(mainChat(configuration().siteRecord))
