import type { WatchQueryFetchPolicy } from '@apollo/client'

/** A prefetch reaches the network unless its caller asked for the cache. */
export function ensureCorrectFetchPolicy(policy?: WatchQueryFetchPolicy): WatchQueryFetchPolicy {
  return policy === undefined || policy === 'cache-and-network' ? 'network-only' : policy
}

/** Once loaded, a "cache-and-network" query reads the cache: each of its updates would ask the network again. */
export function ensureCorrectNextFetchPolicy(
  policy?: WatchQueryFetchPolicy,
  nextPolicy?: WatchQueryFetchPolicy,
): WatchQueryFetchPolicy | undefined {
  return nextPolicy ?? (policy === 'cache-and-network' ? 'cache-first' : undefined)
}

type Load = { firstTimeMounted: boolean; fetchPolicy: string }

/** Whether a query will ask the network. No answer for a policy that leaves it open. */
export function getWillGoThroughApolloLinks({ firstTimeMounted, fetchPolicy }: Load): boolean | undefined {
  if (fetchPolicy === 'cache-and-network' || fetchPolicy === 'network-only') return true
  if (fetchPolicy === 'cache-only') return false
  return fetchPolicy === 'cache-first' ? firstTimeMounted : undefined
}
