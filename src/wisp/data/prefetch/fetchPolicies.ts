import type { WatchQueryFetchPolicy } from '@apollo/client'

/** A prefetch goes to the network unless its caller explicitly chose a cache policy. */
export function ensureCorrectFetchPolicy(policy?: WatchQueryFetchPolicy): WatchQueryFetchPolicy {
  return policy === undefined || policy === 'cache-and-network' ? 'network-only' : policy
}

/** After its first load a "cache-and-network" query uses "cache-first", or each update would trigger a request. */
export function ensureCorrectNextFetchPolicy(
  policy?: WatchQueryFetchPolicy,
  nextPolicy?: WatchQueryFetchPolicy,
): WatchQueryFetchPolicy | undefined {
  return nextPolicy ?? (policy === 'cache-and-network' ? 'cache-first' : undefined)
}

type Load = { firstTimeMounted: boolean; fetchPolicy: string }

/** Whether a query will send a request. Undefined for any other fetch policy. */
export function getWillGoThroughApolloLinks({ firstTimeMounted, fetchPolicy }: Load): boolean | undefined {
  if (fetchPolicy === 'cache-and-network' || fetchPolicy === 'network-only') return true
  if (fetchPolicy === 'cache-only') return false
  return fetchPolicy === 'cache-first' ? firstTimeMounted : undefined
}
