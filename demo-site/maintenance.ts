import type { MiddlewareHandler } from 'hono'
import { addChoice } from './controls.ts'
import type { SiteVariables } from './site.ts'
import type { World } from './world.ts'

// Responses that speak of maintenance. Whether the whole site is closed, only the site record says: see the control
// `situation`.

const maintenance = addChoice('maintenance', 'Responses that speak of maintenance', {
  none: 'None',
  bank: 'Registering an account at BCA',
  studio: 'Starting a game of Velvet Table, such as Royal Baccarat',
  inbox: 'Counting new messages',
  all200: 'All but the site record, with status 200',
  all500: 'All but the site record, with status 500'
})

/** Returns the error if the bank or the studio is under maintenance. */
export const maintenanceError = (world: World, kind: 'bank' | 'studio', name: string): string | undefined =>
  maintenance(world) === kind && ['BCA', 'Velvet Table'].includes(name) ? `${name} is under maintenance` : undefined

/** Middleware for all requests of the app. */
export const duringMaintenance: MiddlewareHandler<{ Variables: SiteVariables }> = async (context, next) => {
  const now = maintenance(context.var.world)
  const { path } = context.req
  const isForApp = context.req.header('is-mobile') === 'true'
  if (now === 'inbox' && path === '/api/ajaxCheckMsgs')
    return context.json({ message: 'This service is under maintenance' }, 500)
  if (!['all200', 'all500'].includes(now) || !isForApp || path === '/getCommonViewData') return next()
  return context.json({ message: 'The website is under maintenance' }, now === 'all200' ? 200 : 500)
}
