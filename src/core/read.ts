// Readers for the site's loosely typed answers. None of them throws: what cannot be read is absent.

export type JsonRecord = Record<string, unknown>

const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** The object that a value is, or holds as JSON text; else an empty one. */
export function record(value: unknown): JsonRecord {
  if (isRecord(value)) return value
  if (typeof value !== 'string' || value === '') return {}
  try {
    const parsed: unknown = JSON.parse(value)
    return isRecord(parsed) ? parsed : {}
  } catch {
    return {}
  }
}

/** Ids also come as `{"$oid": "…"}`, and some endpoints write "null" for nothing. */
export function text(value: unknown, absent = ''): string {
  if (isRecord(value) && '$oid' in value) return text(value.$oid, absent)
  if (typeof value === 'string') return value.trim() === 'null' ? absent : value
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : absent
}

/** Reads "25,000" and "25 000" as 25000. */
export function number(value: unknown, absent = 0): number {
  const read = typeof value === 'string' && value.trim() !== '' ? Number(value.replace(/[,\s]/g, '')) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : absent
}

/** True for true, 1, "1", "true" and "yes"; false for any other value that is there. */
export function flag(value: unknown, absent = false): boolean {
  const said = text(value).trim().toLowerCase()
  return said === '' ? absent : ['1', 'true', 'yes'].includes(said)
}

/** Absent, null, an empty text, and a list or an object without members. */
export const isEmpty = (value: unknown): boolean =>
  typeof value === 'object' ? text(value) === '' && Object.keys(value ?? {}).length === 0 : text(value).trim() === ''

/** The first value that is not empty, for fields that the site sends under several names. */
export const filled = (...values: unknown[]): unknown => values.find((value) => !isEmpty(value))

/** The site names the id of a record `id` or `_id`, or sends both. Where both count, `preferred` says which. */
export const id = (json: JsonRecord, preferred = 'id'): string => text(filled(json[preferred], json.id, json._id))

/** The objects of an array, or of an object's members, each read; other elements are skipped. */
export function list<T>(value: unknown, read: (item: JsonRecord, key: string) => T): T[] {
  if (typeof value !== 'object' || value === null) return []
  return Object.entries(value).flatMap(([key, item]) => (isRecord(item) ? [read(item, key)] : []))
}

/** The records that have one of the fields: in a list, in an object, or in groups of these. */
export function records(value: unknown, ...fields: string[]): JsonRecord[] {
  if (typeof value !== 'object' || value === null) return []
  if (fields.some((field) => field in value)) return [value as JsonRecord]
  return Object.values(value).flatMap((item) => records(item, ...fields))
}

/** The names in an object, by their keys. Some servers send the keys 0, 1 and so on as a list. */
export const options = (value: unknown): { key: string; name: string }[] =>
  Object.entries(Object(value)).map(([key, name]) => ({ key, name: text(name) }))

/** The texts of an array, or of an object's members. */
export const texts = (value: unknown): string[] =>
  Object.values(Array.isArray(value) ? value : record(value)).flatMap((item) => text(item) || [])

/**
 * A time of the site; a text that is no ISO date is none. Without a zone it is one of the player's phone, or of UTC where
 * the site means that.
 */
export function date(value: unknown, zone: 'phone' | 'UTC' = 'phone'): Date | undefined {
  const [, day, time = '00:00', told = ''] =
    /^(\d{4}-\d\d-\d\d)(?:[ T](\d\d:\d\d[\d:.]*))?(Z|[+-]\d\d:?\d\d)?$/.exec(text(value)) ?? []
  const read = new Date(`${day}T${time}${told || (zone === 'UTC' ? 'Z' : '')}`)
  return Number.isNaN(read.getTime()) ? undefined : read
}

/** The entry of a table for a name that the site sends. "constructor" and the like have none. */
export const entryOf = <T>(table: Record<string, T>, name: string): T | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined
