import type { MiddlewareHandler } from 'hono'
import { addChoice } from './controls.ts'
import type { SiteVariables } from './site.ts'

// Faults that `/demo` can add to the responses of money endpoints.

const trouble = addChoice('moneyAnswers', 'Answers to deposits and withdrawals', {
  none: 'As they are',
  lost: 'Lost on the way, though the money has moved',
  silent: 'A refusal without a reason',
  unreadable: 'Gateways answer nonsense'
})

const nonsense = () => new Response('<h1>Please wait</h1>', { headers: { 'Content-Type': 'text/html' } })

/** Middleware for the endpoints that move money. */
export const troubled: MiddlewareHandler<{ Variables: SiteVariables }> = async (context, next) => {
  const now = trouble(context.var.world)
  if (now === 'silent') return Response.json({ s: 'f' }, { status: 422 })
  await next()
  if (now === 'lost') context.res = nonsense()
}

/** Middleware for the address from which the app loads a payment page. */
export const unreadable: MiddlewareHandler<{ Variables: SiteVariables }> = async (context, next) =>
  trouble(context.var.world) === 'unreadable' ? nonsense() : next()
