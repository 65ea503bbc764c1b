import { queryOptions } from '@tanstack/react-query'
import type { ErrorReader } from '@/core/envelope.ts'
import { record, text } from '@/core/read.ts'
import { configuration } from '@/services/configuration.ts'
import { openExternal } from '@/services/openExternal.ts'
import { showToast } from '@/services/popups.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

// Some games have an app of their own, where players sign in with another name and password.

/** The player's name in the poker client. */
export const pokerName = queryOptions({
  queryKey: ['idn_apk'],
  enabled: isSignedIn,
  queryFn: () =>
    site.get('idn_apk', ({ data }) => text(record(data).player_id), undefined, { success: 'noMessage', scope: 'item' })
})

/** Here only "s" itself is a yes, and a message is a no whatever stands beside it. */
const pokerError: ErrorReader = (body) => {
  const { s, m, message } = record(body)
  const refused = text(message)
  return s === 's' && refused === '' ? undefined : { message: refused || text(m), details: [] }
}

/** Gives what the site says to it. */
export const setPokerPassword = (name: string, { password, repeated }: { password: string; repeated: string }) =>
  site.send(
    'resetIdnApkPassword',
    { agent_id: name, new_password: password, confirm_password: repeated },
    ({ m }) => text(m),
    { success: pokerError, scope: 'item' }
  )

/** Hands the package of a client to the phone's browser. It is named by an address, or by a path on the site. */
export async function download(client: string): Promise<void> {
  const address = new URL(client, configuration().remote?.baseUrl || location.href).href
  if (!(await openExternal(address))) showToast('Unable to download Apk please try again later')
}
