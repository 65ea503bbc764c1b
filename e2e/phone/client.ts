// How a phone sends the app's requests: Capacitor's own client, with the web view's cookie store behind it.

interface Cookie {
  host: string
  name: string
  value: string
  path: string
  /** As the site has set it: `Secure`, `HttpOnly` and the rest. */
  properties: string[]
  expires?: number
}

export type CookieJar = ReturnType<typeof createCookieJar>

export function createCookieJar() {
  let cookies: Cookie[] = []
  const of = (address: string) => {
    const { hostname, pathname } = new URL(address)
    return cookies.filter(
      ({ host, path, expires = Number.POSITIVE_INFINITY }) =>
        host === hostname && `${pathname}/`.startsWith(path) && expires > Date.now()
    )
  }
  return {
    all: (address: string): readonly Cookie[] => of(address),
    header: (address: string): string =>
      of(address)
        .map(({ name, value }) => `${name}=${value}`)
        .join('; '),
    set(address: string, text: string) {
      const [pair = '', ...properties] = text.split(';').map((part) => part.trim())
      const [name = '', ...value] = pair.split('=')
      const property = (wanted: string) =>
        properties.find((each) => each.toLowerCase().startsWith(`${wanted}=`))?.split('=')[1] || undefined
      const [age, date] = [property('max-age'), property('expires')]
      const host = new URL(address).hostname
      cookies = cookies.filter((other) => other.host !== host || other.name !== name)
      cookies.push({
        host,
        name,
        value: value.join('='),
        path: property('path') ?? '/',
        properties: properties.filter((each) => !each.includes('=')),
        expires: age ? Date.now() + Number(age) * 1000 : date ? Date.parse(date) : undefined
      })
    },
    clear() {
      cookies = []
    },
    /** Those without a date end with the app. */
    endSessions() {
      cookies = cookies.filter(({ expires }) => expires !== undefined)
    }
  }
}

export interface PhoneRequest {
  url: string
  method?: string
  headers?: Record<string, string>
  /** A text, or the parts of a form. */
  data?: unknown
  dataType?: string
}

interface FormPart {
  type: string
  key: string
  value: string
  fileName?: string
  contentType?: string
}

function bodyOf({ data, dataType }: PhoneRequest): BodyInit | undefined {
  if (dataType !== 'formData') return typeof data === 'string' || data === undefined ? data : JSON.stringify(data)
  const form = new FormData()
  for (const { type, key, value, fileName, contentType } of data as FormPart[]) {
    const file = type === 'base64File' && new Blob([Buffer.from(value, 'base64')], { type: contentType })
    if (file) form.append(key, file, fileName)
    else form.append(key, value)
  }
  return form
}

/** As Java takes them: a name counts once, however it is written. */
export function headersOf({ headers = {} }: PhoneRequest): Headers {
  const sent = new Headers()
  for (const [name, value] of Object.entries(headers)) sent.set(name, value)
  // A page cannot change the header itself where the browser sends it.
  const userAgent = sent.get('x-cap-user-agent')
  if (userAgent) sent.set('user-agent', userAgent)
  for (const name of ['x-cap-user-agent', 'x-cap-send-once', 'content-length', 'host']) sent.delete(name)
  return sent
}

export function createClient(cookies: CookieJar) {
  return async (wanted: PhoneRequest) => {
    const { url, method = 'GET' } = wanted
    const sent = headersOf(wanted)
    // The form names a boundary of its own.
    if (wanted.dataType === 'formData') sent.delete('content-type')
    sent.set('cookie', [sent.get('cookie'), cookies.header(url)].filter(Boolean).join('; '))
    // As the phone does where the page has named none.
    if (!sent.has('user-agent')) sent.set('user-agent', 'Dalvik/2.1.0')
    const answer = await fetch(url, { method, headers: sent, body: bodyOf(wanted) })
    for (const cookie of answer.headers.getSetCookie()) cookies.set(url, cookie)
    const body = Buffer.from(await answer.arrayBuffer())
    return { status: answer.status, url: answer.url, headers: Object.fromEntries(answer.headers), body }
  }
}

export type Client = ReturnType<typeof createClient>

/** The form in which the plug-in hands an answer to the page. */
export async function answerToPage(client: Client, wanted: PhoneRequest) {
  const { body, headers, ...rest } = await client(wanted)
  const text = body.toString()
  const read = () => {
    try {
      return JSON.parse(text)
    } catch {
      return text
    }
  }
  return { ...rest, headers, data: headers['content-type']?.includes('application/json') ? read() : text }
}
