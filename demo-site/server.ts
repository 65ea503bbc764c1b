import { createServer } from 'node:http'
import { getRequestListener } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { takeConnection } from './realtime.ts'
import { createSite } from './site.ts'

/** Serves the demo site and the app from the same origin, which the cookies need. */
export async function serve({ port, app }: { port: number; app: 'built' | 'development' }): Promise<string> {
  const server = await createSite()
  const httpServer = createServer(getRequestListener(server.fetch))
  httpServer.on('upgrade', takeConnection)
  if (app === 'built') server.get('*', serveStatic({ root: 'dist' }))
  else {
    const { createServer: createVite } = await import('vite')
    // Also a brand with a configuration database of its own uses this site.
    process.env.DEMO_SITE = ''
    const vite = await createVite({ server: { middlewareMode: true, ws: { server: httpServer } } })
    server.get('*', (context) => {
      const { incoming, outgoing } = context.env as { incoming: never; outgoing: never }
      vite.middlewares(incoming, outgoing)
      return RESPONSE_ALREADY_SENT
    })
  }
  await new Promise<void>((resolve, reject) => {
    httpServer.once('error', reject)
    httpServer.listen(port, resolve)
  })
  return `http://localhost:${port}`
}
