import type { MiddlewareHandler } from 'hono'
import { addChoice } from './controls.ts'
import type { SiteVariables } from './site.ts'

// Faults that `/demo` can add to the responses of money endpoints.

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
