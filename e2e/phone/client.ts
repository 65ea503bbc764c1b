// Sends the requests of the app as a phone does: with Capacitor's HTTP client and the cookies of the web view.

interface Cookie {
  host: string
  name: string
  value: string
  path: string
  /** With a domain and without one, two cookies of the same name lie side by side. */
  domain?: string
  /** Such as `Secure` and `HttpOnly`. */
  attributes: string[]
  expires?: number
}

export type CookieJar = ReturnType<typeof createCookieJar>

export function createCookieJar() {
  let cookies: Cookie[] = []
  const cookiesFor = (address: string) => {
    const { hostname, pathname } = new URL(address)
    return cookies.filter(
      ({ host, path, expires = Number.POSITIVE_INFINITY }) =>
        host === hostname && `${pathname}/`.startsWith(path) && expires > Date.now()
    )
  }
  return {
    all: (address: string): readonly Cookie[] => cookiesFor(address),
    header: (address: string): string =>
      cookiesFor(address)
        .map(({ name, value }) => `${name}=${value}`)
        .join('; '),
    set(address: string, text: string) {
      const [pair = '', ...attributes] = text.split(';').map((part) => part.trim())
      const [name = '', ...value] = pair.split('=')
      const attribute = (key: string) =>
        attributes.find((each) => each.toLowerCase().startsWith(`${key}=`))?.split('=')[1] || undefined
      const [age, date] = [attribute('max-age'), attribute('expires')]
      const host = new URL(address).hostname
      const domain = attribute('domain')
      cookies = cookies.filter((other) => other.host !== host || other.name !== name || other.domain !== domain)
      cookies.push({
        host,
        name,
        value: value.join('='),
        path: attribute('path') ?? '/',
        domain,
        attributes: attributes.filter((each) => !each.includes('=')),
        expires: age ? Date.now() + Number(age) * 1000 : date ? Date.parse(date) : undefined
      })
    },
    delete(address: string) {
      const deleted = cookiesFor(address)
      cookies = cookies.filter((cookie) => !deleted.includes(cookie))
    },
    deleteAllBut(address = 'about:blank') {
      cookies = cookiesFor(address)
    },
    letHoursPass(hours: number) {
      cookies = cookies.map((cookie) => ({ ...cookie, expires: cookie.expires && cookie.expires - hours * 3_600_000 }))
    },
    /** Android deletes cookies without a date when the app ends. */
    deleteSessionCookies() {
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

/** As in Java, names that differ only in upper and lower case are the same header. */
export function headersOf({ headers = {} }: PhoneRequest): Headers {
  const sent = new Headers()
  for (const [name, value] of Object.entries(headers)) sent.set(name, value)
  // A browser does not let a page set "User-Agent", so Capacitor's script sends it under another name.
  const userAgent = sent.get('x-cap-user-agent')
  if (userAgent) sent.set('user-agent', userAgent)
  for (const name of ['x-cap-user-agent', 'x-cap-send-once', 'content-length', 'host']) sent.delete(name)
  return sent
}

export function createClient(cookies: CookieJar) {
  return async (request: PhoneRequest) => {
    const { url, method = 'GET' } = request
    const headers = headersOf(request)
    // `fetch` adds the type of a form with its own boundary.
    if (request.dataType === 'formData') headers.delete('content-type')
    headers.set('cookie', [headers.get('cookie'), cookies.header(url)].filter(Boolean).join('; '))
    // Android's default.
    if (!headers.has('user-agent')) headers.set('user-agent', 'Dalvik/2.1.0')
    const response = await fetch(url, { method, headers, body: bodyOf(request) })
    for (const cookie of response.headers.getSetCookie()) cookies.set(url, cookie)
    const body = Buffer.from(await response.arrayBuffer())
    return { status: response.status, url: response.url, headers: Object.fromEntries(response.headers), body }
  }
}

export type Client = ReturnType<typeof createClient>

/** Sends a request and returns the response in the format of the `CapacitorHttp` plug-in. */
export async function requestForPage(client: Client, request: PhoneRequest) {
  const { body, headers, ...rest } = await client(request)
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
