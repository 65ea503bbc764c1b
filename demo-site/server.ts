import { createServer } from 'node:http'
import { getRequestListener } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { takeConnection } from './realtime.ts'
import { createSite } from './site.ts'

/** Serves the demo site and the app from the same origin, which the cookies need. */
export async function serve({ port, app }: { port: number; app: 'built' | 'development' }): Promise<string> {
  const site = await createSite()
  const server = createServer(getRequestListener(site.fetch))
  server.on('upgrade', takeConnection)
  if (app === 'built') site.get('*', serveStatic({ root: 'dist' }))
  else {
    const { createServer: createVite } = await import('vite')
    const vite = await createVite({ server: { middlewareMode: true, ws: { server } } })
    site.get('*', (context) => {
      const { incoming, outgoing } = context.env as { incoming: never; outgoing: never }
      vite.middlewares(incoming, outgoing)
      return RESPONSE_ALREADY_SENT
    })
  }
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, resolve)
  })
  return `http://localhost:${port}`
}
