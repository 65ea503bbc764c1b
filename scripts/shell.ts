import { spawnSync } from 'node:child_process'

/** Shows the output of the command. Returns whether it succeeded. */
export function run(command: string, env: Record<string, string> = {}): boolean {
  const [program = '', ...args] = command.split(' ')
  return spawnSync(program, args, { stdio: 'inherit', env: { ...process.env, ...env } }).status === 0
}

/** Undefined if the command fails or does not exist. */
export function outputOf(command: string): string | undefined {
  const [program = '', ...args] = command.split(' ')
  const { status, stdout } = spawnSync(program, args, { encoding: 'utf8' })
  return status === 0 ? stdout.trim() : undefined
}
