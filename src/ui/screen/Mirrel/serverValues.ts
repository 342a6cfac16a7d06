import { isPlainRecord } from '@/transport/http/json'

/** Text and numbers as text, anything else as "". */
export function textOf(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : ''
}

/** The records in a list from the server. Undefined when there are none. */
export function recordsOf(list: unknown): Record<string, unknown>[] | undefined {
  const records = Array.isArray(list) ? list.filter(isPlainRecord) : []
  return records.length > 0 ? records : undefined
}

/** A cell's text. Lists and records, which no cell should hold, show as JSON. */
export function cellText(value: unknown): string {
  if (value === null || value === undefined) return ''
  return typeof value === 'string' ? value : JSON.stringify(value)
}

/** A number, or text that reads as one. Undefined for anything else, blank text included. */
export function numberOf(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined
}

export const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : [])

export const recordOf = (value: unknown): Record<string, unknown> => (isPlainRecord(value) ? value : {})

export const textsOf = (value: unknown): string[] =>
  listOf(value).filter((item): item is string => typeof item === 'string')

/** Every field name in any of the records, in order of first appearance. */
export const fieldNamesOf = (records: readonly object[]): string[] => [
  ...new Set(records.flatMap((record) => Object.keys(record))),
]
