import { brand } from '@/core/brand.ts'
import { type JsonRecord, number, record, text } from '@/core/read.ts'
import { appInfo } from './appInfo.ts'
import { attestation } from './attestation.ts'
import { fetchJson } from './fetchJson.ts'
import { readSecret, saveSecret } from './protectedStorage.ts'

// The configuration database, over its own web interface: an anonymous account for this installation, then one read a path.

/** What the database holds for this app's site; null when it holds nothing. */
export async function readSiteConfiguration(): Promise<unknown> {
  const { appId } = await appInfo()
  const headers = await credentials(appId)
  let token = await signIn(headers)
  const read = async (path: string): Promise<unknown> => {
    const url = () => `${brand.databaseUrl}${encodeURI(path)}.json?auth=${encodeURIComponent(token)}`
    let answer = await fetchJson(url(), { headers }, 15_000)
    // A phone whose clock is wrong takes an old token for a new one.
    if (answer.status === 401) {
      token = await signIn(headers, true)
      answer = await fetchJson(url(), { headers }, 15_000)
    }
    if (answer.status !== 200) throw new Error(`The configuration database answered ${answer.status}`)
    return answer.body
  }
  const siteKey = appId.split('.').at(-1) ?? ''
  // Most sites have their record under their own name, so it is asked for along with the name.
  const own = read(`/update/${siteKey}`)
  own.catch(() => {})
  const name = text(await read(`/config/${siteKey}`).catch(() => undefined))
  return name === '' || name === siteKey ? own : read(`/update/${name}`)
}

/** What a key that is meant for the app alone, and a database that checks who asks, want to know of it. */
async function credentials(appId: string): Promise<Record<string, string>> {
  const token = await attestation()
  return {
    ...(brand.certificate && {
      'X-Android-Package': appId,
      'X-Android-Cert': brand.certificate.replaceAll(':', '')
    }),
    ...(token && { 'X-Firebase-AppCheck': token })
  }
}

const accountKey = 'database'

/** Gives a token of the installation's account, which is renewed once an hour and made only when there is none. */
async function signIn(headers: Record<string, string>, anew = false): Promise<string> {
  const account = record(await readSecret(accountKey))
  if (!anew && number(account.validUntil) > Date.now()) return text(account.token)
  const renewal = text(account.renewal)
  const renewed = renewal && (await requestToken('securetoken', '/v1/token', headers, renewalOf(renewal)))
  // Who has not been here for long may have lost the account.
  const found = renewed || (await requestToken('identitytoolkit', '/v1/accounts:signUp', headers, newAccount))
  const token = text(found?.id_token ?? found?.idToken)
  if (!found || token === '') throw new Error('The configuration database let nobody in')
  const lifetime = number(found.expires_in ?? found.expiresIn) - 60
  const kept = {
    token,
    renewal: found.refresh_token ?? found.refreshToken,
    validUntil: Date.now() + lifetime * 1000
  }
  void saveSecret(accountKey, JSON.stringify(kept))
  return token
}

const newAccount = { type: 'application/json', body: JSON.stringify({ returnSecureToken: true }) }
const renewalOf = (refresh_token: string) => ({
  type: 'application/x-www-form-urlencoded',
  body: new URLSearchParams({ grant_type: 'refresh_token', refresh_token }).toString()
})

/** Accounts are made at one host of the service and renewed at another. Undefined when it refuses. */
async function requestToken(
  host: string,
  path: string,
  headers: Record<string, string>,
  { type, body }: typeof newAccount
): Promise<JsonRecord | undefined> {
  const url = `${brand.identityUrl.replace('identitytoolkit', host)}${path}?key=${encodeURIComponent(brand.databaseKey)}`
  const answer = await fetchJson(url, { method: 'POST', headers: { ...headers, 'Content-Type': type }, body }, 15_000)
  if (answer.status === 429 || answer.status >= 500) throw new Error(`The identity service answered ${answer.status}`)
  return answer.status === 200 ? record(answer.body) : undefined
}
