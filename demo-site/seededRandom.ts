/**
 * A pseudo-random number from 0 to 1 that is always the same for a text, so that the demo site looks the same each
 * time.
 */
export function seededRandom(text: string, salt = ''): number {
  let hash = 2166136261
  for (const letter of text + salt) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619)
  return ((hash >>> 0) % 10_000) / 10_000
}
