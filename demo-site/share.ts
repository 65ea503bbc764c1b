/** A number between 0 and 1 that belongs to a text: what looks like chance on the stand-in site is the same each time. */
export function share(text: string, salt = ''): number {
  let hash = 2166136261
  for (const letter of text + salt) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619)
  return ((hash >>> 0) % 10_000) / 10_000
}
