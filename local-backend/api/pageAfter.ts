import type { Input } from './answers'
import { numberOf } from './parameters'

/** The part of a list that a call asks for: so many, after the one whose id it holds last. */
export function pageAfter<Item extends { id: string }>(items: readonly Item[], input: Input) {
  const start = items.findIndex(({ id }) => id === input['starting_after']) + 1
  const end = start + (numberOf(input, 'limit') ?? 10)
  return { page: items.slice(start, end), has_more: end < items.length }
}

/** Whether something happened in the range that a call asks for. Both ends belong to it. */
export function isCreatedIn(created: number, input: Input): boolean {
  const { gte = 0, lte = Infinity } = (input['created'] ?? {}) as { gte?: string; lte?: string }
  return created >= Number(gte) && created <= Number(lte)
}
