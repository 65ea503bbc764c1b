import { queryOptions } from '@tanstack/react-query'
import { describeError, type ErrorReader } from '@/core/envelope.ts'
import { record, text } from '@/core/read.ts'
import { configuration } from '@/services/configuration.ts'
import { openExternal } from '@/services/phone/openExternal.ts'
import { showToast } from '@/services/popups.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

// Some games have their own app, where players sign in with another user name and password.

export const pokerUserName = queryOptions({
  queryKey: ['idn_apk'],
  enabled: isSignedIn,
  queryFn: () => site.get('idn_apk', ({ data }) => text(record(data).player_id), undefined, { success: 'noMessage' })
})

/** Only `s: "s"` means success, and `message` is always an error. */
const pokerError: ErrorReader = (body, status) => {
  const { s, m, message } = record(body)
  const error = text(message)
  return s === 's' && error === '' ? undefined : { ...describeError(body, status), message: error || text(m) }
}

/** Returns the message of the site. */
export const setPokerPassword = (name: string, { password, repeated }: { password: string; repeated: string }) =>
  site.send(
    'resetIdnApkPassword',
    { agent_id: name, new_password: password, confirm_password: repeated },
    ({ m }) => text(m),
    {
      title: 'Poker app',
      success: pokerError,
      ifUnclear: 'The site did not confirm this. Please save it once more.'
    }
  )

/** Opens the download in the phone's browser. `client` is an address or a path on the site. */
export async function download(client: string): Promise<void> {
  const address = new URL(client, configuration().remote?.baseUrl || location.href).href
  if (!(await openExternal(address))) showToast('Unable to download Apk please try again later')
}
