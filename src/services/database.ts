import { brand } from '@/core/brand.ts'
import { type JsonRecord, number, record, text } from '@/core/read.ts'
import { appInfo } from './phone/appInfo.ts'
import { attestation } from './phone/attestation.ts'
import { readSecret, saveSecret } from './phone/protectedStorage.ts'
import { fetchJson } from './site/fetchJson.ts'

// Reads the configuration database over its REST interface, with an anonymous account for each installation.

/** The configuration of this app's site; null if the database has none. */
export async function readSiteConfiguration(): Promise<unknown> {
  const { appId } = await appInfo()
  const headers = await credentials(appId)
  let token = await signIn(headers)
  const read = async (path: string): Promise<unknown> => {
    const url = () => `${brand.databaseUrl}${encodeURI(path)}.json?auth=${encodeURIComponent(token)}`
    let response = await fetchJson(url(), { headers }, 15_000)
    // If the clock of the phone is wrong, the saved token may have expired.
    if (response.status === 401) {
      token = await signIn(headers, true)
      response = await fetchJson(url(), { headers }, 15_000)
    }
    if (response.status !== 200) throw new Error(`The configuration database responded with ${response.status}`)
    return response.body
  }
  const siteKey = appId.split('.').at(-1) ?? ''
  // `/config` can give the site another name. Most sites have none, so fetch the record under the key at the same time.
  const own = read(`/update/${siteKey}`)
  own.catch(() => {})
  const name = text(await read(`/config/${siteKey}`).catch(() => undefined))
  return name === '' || name === siteKey ? own : read(`/update/${name}`)
}

/** For an API key that is restricted to the app, and for a database that requires an attestation token. */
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

/** Returns the saved token of the account. Renews it after an hour, or at once if `forceRenewal` is true. */
async function signIn(headers: Record<string, string>, forceRenewal = false): Promise<string> {
  const saved = record(await readSecret(accountKey))
  if (!forceRenewal && number(saved.validUntil) > Date.now()) return text(saved.token)
  const renewal = text(saved.renewal)
  const renewed = renewal && (await requestToken('securetoken', '/v1/token', headers, renewalOf(renewal)))
  // If the token cannot be renewed, create a new account.
  const account = renewed || (await requestToken('identitytoolkit', '/v1/accounts:signUp', headers, newAccount))
  const token = text(account?.id_token ?? account?.idToken)
  if (!account || token === '') throw new Error('The sign-in to the configuration database failed')
  const lifetime = number(account.expires_in ?? account.expiresIn) - 60
  const next = {
    token,
    renewal: account.refresh_token ?? account.refreshToken,
    validUntil: Date.now() + lifetime * 1000
  }
  void saveSecret(accountKey, JSON.stringify(next))
  return token
}

const newAccount = { type: 'application/json', body: JSON.stringify({ returnSecureToken: true }) }
const renewalOf = (refresh_token: string) => ({
  type: 'application/x-www-form-urlencoded',
  body: new URLSearchParams({ grant_type: 'refresh_token', refresh_token }).toString()
})

/** The identity service has one host for new accounts and one for renewals. Undefined if it rejects the request. */
async function requestToken(
  host: string,
  path: string,
  headers: Record<string, string>,
  { type, body }: typeof newAccount
): Promise<JsonRecord | undefined> {
  const url = `${brand.identityUrl.replace('identitytoolkit', host)}${path}?key=${encodeURIComponent(brand.databaseKey)}`
  const response = await fetchJson(url, { method: 'POST', headers: { ...headers, 'Content-Type': type }, body }, 15_000)
  const { status } = response
  if (status === 429 || status >= 500) throw new Error(`The identity service responded with ${status}`)
  return status === 200 ? record(response.body) : undefined
}
