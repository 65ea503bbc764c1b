import { spawnSync } from 'node:child_process'

/** Runs a command in the project's folder and shows what it prints. Returns whether it went well. */
export function run(command: string, env: Record<string, string> = {}): boolean {
  const [program = '', ...args] = command.split(' ')
  return spawnSync(program, args, { stdio: 'inherit', env: { ...process.env, ...env } }).status === 0
}

/** What a command prints; undefined when it fails or is not there. */
export function ask(command: string): string | undefined {
  const [program = '', ...args] = command.split(' ')
  const { status, stdout } = spawnSync(program, args, { encoding: 'utf8' })
  return status === 0 ? stdout.trim() : undefined
}
