import type { MiddlewareHandler } from 'hono'
import { addChoice } from './controls.ts'
import type { SiteVariables } from './site.ts'

// Faults that `/demo` can add to responses.

const fault = addChoice('moneyAnswers', 'Responses to deposits and withdrawals', {
  none: 'As they are',
  lost: 'Lost on the way, though the money has moved',
  silent: 'An error without a reason',
  unreadable: 'Gateways send HTML instead of data'
})

const htmlResponse = () => new Response('<h1>Please wait</h1>', { headers: { 'Content-Type': 'text/html' } })

/** Middleware for the endpoints that move money. */
export const withMoneyFaults: MiddlewareHandler<{ Variables: SiteVariables }> = async (context, next) => {
  const now = fault(context.var.world)
  if (now === 'silent') return Response.json({ s: 'f' }, { status: 422 })
  await next()
  if (now === 'lost') context.res = htmlResponse()
}

/** Middleware for the address from which the app loads a payment page. */
export const withPageFaults: MiddlewareHandler<{ Variables: SiteVariables }> = async (context, next) =>
  fault(context.var.world) === 'unreadable' ? htmlResponse() : next()

const proxy = addChoice('proxy', 'A proxy in front of the site, when a player changes something', {
  open: 'Passes on every response',
  html504: '504 with HTML',
  json502: '502: “Bad gateway”',
  timeout: '504: “Endpoint request timed out”',
  error500: '500: “Server Error”',
  silent: 'No response',
  cut: 'The connection breaks',
  empty: '200 without a body',
  emptyObject: '200 with {}'
})

const proxyFails = addChoice('proxyFails', 'That proxy gives up', {
  after: 'After the site has made the change',
  before: 'Before the request reaches the site'
})

const proxyResponses: Record<Exclude<ReturnType<typeof proxy>, 'open'>, () => Response | Promise<never>> = {
  html504: () =>
    new Response('<h1>504 Gateway Time-out</h1>', { status: 504, headers: { 'Content-Type': 'text/html' } }),
  json502: () => Response.json({ message: 'Bad gateway' }, { status: 502 }),
  timeout: () => Response.json({ message: 'Endpoint request timed out' }, { status: 504 }),
  error500: () => Response.json({ message: 'Server Error' }, { status: 500 }),
  silent: () => new Promise(() => {}),
  // The connection ends before the whole body has arrived. Without any headers, a browser would send the request again.
  cut: () => new Response('{', { headers: { 'Content-Length': '100', Connection: 'close' } }),
  empty: () => new Response(''),
  emptyObject: () => Response.json({})
}

const readingPosts = /^\/(check|get(?!OTP)|player_report|pusher|fifa|bank_details|(deposit-)?promo[-_]details)/
const changingGets = /^\/(claim_reward|spin_wheel_result|ajax_redeem_ticket|delete_delivery_address|logout)$/

/** Middleware for all requests of the app. */
export const throughProxy: MiddlewareHandler<{ Variables: SiteVariables }> = async (context, next) => {
  const { method, path } = context.req
  const now = proxy(context.var.world)
  const isChange = method === 'POST' ? !readingPosts.test(path) : changingGets.test(path)
  if (now === 'open' || !isChange || context.req.header('is-mobile') !== 'true') return next()
  if (proxyFails(context.var.world) === 'after') await next()
  context.res = await proxyResponses[now]()
}
