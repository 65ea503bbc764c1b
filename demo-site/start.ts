import { serve } from './server.ts'

const port = Number(process.env.PORT ?? 4100)
const address = await serve({ port, app: process.argv.includes('--built') ? 'built' : 'development' })
console.log(`
  The app:             ${address}
  The stand-in site:   ${address}/demo   (its situations and looks)
`)
