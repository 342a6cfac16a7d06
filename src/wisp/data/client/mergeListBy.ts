import type { FieldMergeFunction } from '@apollo/client'

type Item = Record<string, unknown>

/**
 * Lays a new list over the one before: its records and their order are the new ones, and each keeps what only an
 * earlier selection asked for.
 */
export const mergeListBy =
  (key: string): FieldMergeFunction<readonly Item[] | null> =>
  (before, list) =>
    list?.map((item) =>
      layOver(
        before?.find((known) => known[key] === item[key]),
        item,
      ),
    ) ?? null

function layOver(before: unknown, value: unknown): Item {
  if (!isRecord(before) || !isRecord(value)) return value as Item
  const fields = Object.entries(value).map(([name, field]) => [name, layOver(before[name], field)])
  return { ...before, ...(Object.fromEntries(fields) as Item) }
}

/** A record that stands in its place. One with an id is a reference, and merged where it is kept. */
const isRecord = (value: unknown): value is Item =>
  typeof value === 'object' && value !== null && '__typename' in value
