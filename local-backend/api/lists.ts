import type { OpenapiTimestampRangeInput } from '@contracts/v1.generated'

type PageInput = { limit?: number | null; starting_after?: string | null }

/** The requested page: `limit` items after the one whose id is `starting_after`. */
export function pageAfter<Item extends { id: string }>(items: readonly Item[], input: PageInput) {
  const start = items.findIndex(({ id }) => id === input.starting_after) + 1
  const end = start + (input.limit ?? 10)
  return { page: items.slice(start, end), has_more: end < items.length }
}

/** Both ends are inclusive, and a missing one is open. */
export const isInRange = (time: number, range: OpenapiTimestampRangeInput | null | undefined) =>
  time >= (range?.gte ?? 0) && time <= (range?.lte ?? Infinity)
