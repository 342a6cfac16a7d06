import type { FieldMergeFunction } from '@apollo/client'

type Item = Record<string, unknown>

/**
 * Merges an incoming list into the cached one. Items and order come from the incoming list, and each item keeps the
 * fields that only an earlier query selected.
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

/** An inline cached object. Objects with an id are references, and are merged in their own cache entry. */
const isRecord = (value: unknown): value is Item =>
  typeof value === 'object' && value !== null && '__typename' in value
