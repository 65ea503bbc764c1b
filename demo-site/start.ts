import '../scripts/alias.ts'

const { serve } = await import('./server.ts')

const port = Number(process.env.PORT ?? 4100)
const app = process.argv.includes('--built') ? 'built' : 'development'
const address = await serve({ port, app }).catch((failure: NodeJS.ErrnoException) => {
  if (failure.code !== 'EADDRINUSE') throw failure
  console.error(`
  Port ${port} is taken, perhaps by another start of this site. To take the next one: PORT=${port + 1} npm start
`)
  process.exit(1)
})
console.log(`
  The app in a phone, with accounts and situations to try:  ${address}/demo
  The app alone:                                            ${address}
`)
