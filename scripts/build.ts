import { run } from './shell.ts'

if (!run('vite build')) process.exit(1)
