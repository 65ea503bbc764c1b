// Readers for the site's loosely typed responses. None of them throws: a value that cannot be read counts as missing.

export type JsonRecord = Record<string, unknown>

const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Reads an object, or one in JSON text. Any other value becomes an empty object. */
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

/** Ids can also be `{"$oid": "…"}`, and some endpoints send the text "null" for a missing value. */
export function text(value: unknown, fallback = ''): string {
  if (isRecord(value) && '$oid' in value) return text(value.$oid, fallback)
  if (typeof value === 'string') return value.trim() === 'null' ? fallback : value
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : fallback
}

/** Reads "25,000" and "25 000" as 25000. */
export function number(value: unknown, fallback = 0): number {
  const read = typeof value === 'string' && value.trim() !== '' ? Number(value.replace(/[,\s]/g, '')) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : fallback
}

/** True for true, 1, "1", "true" and "yes"; false for any other value. The fallback is for missing ones. */
export function flag(value: unknown, fallback = false): boolean {
  const word = text(value).trim().toLowerCase()
  return word === '' ? fallback : ['1', 'true', 'yes'].includes(word)
}

/** True for a missing value, null, "null", an empty text, and a list or an object without members. */
export const isEmpty = (value: unknown): boolean =>
  typeof value === 'object' ? text(value) === '' && Object.keys(value ?? {}).length === 0 : text(value).trim() === ''

/** The first value that is not empty, for fields that the site sends under several names. */
export const filled = (...values: unknown[]): unknown => values.find((value) => !isEmpty(value))

/** The site calls the id of a record `id` or `_id`, or sends both. `preferred` is the one that counts then. */
export const id = (json: JsonRecord, preferred = 'id'): string => text(filled(json[preferred], json.id, json._id))

/** Reads each object in an array, or in the members of an object. Other elements are skipped. */
export function list<T>(value: unknown, read: (item: JsonRecord, key: string) => T): T[] {
  if (typeof value !== 'object' || value === null) return []
  return Object.entries(value).flatMap(([key, item]) => (isRecord(item) ? [read(item, key)] : []))
}

/** Finds the objects that have one of the fields, however deep they are nested. */
export function records(value: unknown, ...fields: string[]): JsonRecord[] {
  if (typeof value !== 'object' || value === null) return []
  if (fields.some((field) => field in value)) return [value as JsonRecord]
  return Object.values(value).flatMap((item) => records(item, ...fields))
}

/** Reads a table from key to name. If its keys are 0, 1 and so on, some servers send an array instead. */
export const options = (value: unknown): { key: string; name: string }[] =>
  Object.entries(Object(value)).map(([key, name]) => ({ key, name: text(name) }))

/** Reads the texts in an array, or in the members of an object. */
export const texts = (value: unknown): string[] =>
  Object.values(Array.isArray(value) ? value : record(value)).flatMap((item) => text(item) || [])

/** Reads an ISO date, with or without a time. `zone` is for texts that do not name their time zone. */
export function date(value: unknown, zone: 'phone' | 'UTC' = 'phone'): Date | undefined {
  const [, day, time = '00:00', offset = ''] =
    /^(\d{4}-\d\d-\d\d)(?:[ T](\d\d:\d\d[\d:.]*))?(Z|[+-]\d\d:?\d\d)?$/.exec(text(value)) ?? []
  const read = new Date(`${day}T${time}${offset || (zone === 'UTC' ? 'Z' : '')}`)
  return Number.isNaN(read.getTime()) ? undefined : read
}

/** Looks up a name that the site sends. `table[name]` would also find "constructor" and the like. */
export const entryOf = <T>(table: Record<string, T>, name: string): T | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined
