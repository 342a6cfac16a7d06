/*
 * Asks the search endpoint for facet counts and shares the parsed result through a context,
 * together with the scope it belongs to. The query is gated on sign-in, permission and the
 * foreground, and its facets are parsed into a snapshot. State keeps the last good snapshot, so
 * readers of the context are not exposed to loading or errors. A return to the foreground
 * refetches once that answer is old enough.
 */
import { createContext, type ReactNode, use, useEffect, useMemo, useRef, useState } from 'react'
import { useAppState } from '@/platform/useAppState'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useSession } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkType } from '@/transport/tokens/tokenFields'
import { checkPermissions } from '@wisp/data/client/baseToken'
import {
  parseSearchCategoryAvailability,
  type SearchAvailabilitySnapshot,
  searchAvailabilityTypes,
} from './searchAvailability'
import useSearchCategoryAvailabilityQuery from './useSearchCategoryAvailabilityQuery'

type Availability = { enabled: boolean; scopeKey: string; snapshot: SearchAvailabilitySnapshot | null }

export const SearchCategoryAvailabilityContext = createContext<Availability>({
  enabled: false,
  scopeKey: 'unscoped',
  snapshot: null,
})

export const useSearchCategoryAvailability = () => use(SearchCategoryAvailabilityContext)

/** Whose categories these are: the user, the account, its compartment and the mode. */
export function useSearchScopeKey(compartmentId: string): string {
  // Without a session, in live mode and with compartment `c1`, the key is
  // `no-user:no-account:c1:live`.
  const { sessionInfo, testMode } = useSession()
  const user = sessionInfo?.user.token ?? 'no-user'
  const account = sessionInfo?.account.token ?? 'no-account'
  return [user, account, compartmentId, testMode ? 'test' : 'live'].join(':')
}

/** Returning to the app sooner than this after a good response does not refetch. */
const freshForMs = 30_000

type SearchCategoryAvailabilityProviderProps = {
  token: CapabilityToken
  compartmentId: string
  enabled: boolean
  children?: ReactNode
}

/** Finds out which optional categories of search the business has objects in. */
export function SearchCategoryAvailabilityProvider({
  token,
  compartmentId,
  enabled,
  children,
}: SearchCategoryAvailabilityProviderProps) {
  const scopeKey = useSearchScopeKey(compartmentId)
  const isActive = useAppState() === 'active'
  const isSignedIn = useAppPhase().kind === 'signed_in'
  const searchToken = checkPermissions(checkType(token, 'ACCOUNT') ?? checkType(token, 'ORG'), {
    Query_v1TillbookSearch: true,
  })

  // The first request waits for the foreground; going to the background afterwards does not stop the query.
  const [activatedScope, setActivatedScope] = useState<string | null>(null)
  // Once started, a scope keeps running in the background through `activatedScope`. A scope that
  // changes there has to wait for the foreground again.
  const isRunning =
    enabled && isSignedIn && searchToken !== undefined && (isActive || activatedScope === scopeKey)
  // Set during render, which makes React render again at once. The second pass finds both sides
  // equal, so this does not loop.
  if (activatedScope !== (isRunning ? scopeKey : null)) setActivatedScope(isRunning ? scopeKey : null)

  const { data, loading, error, refetch } = useSearchCategoryAvailabilityQuery({
    token: searchToken,
    skip: !isRunning,
    variables: { input: { type: searchAvailabilityTypes.join(','), count: 0, offset: 0, facets: true } },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    notifyOnNetworkStatusChange: true,
    component: 'SearchCategoryAvailabilityProvider',
  })
  const response = data?.v1TillbookSearch
  // Undefined while loading or after an error. `latest` is then null, which leaves the held
  // snapshot in place.
  const facets = isRunning && !loading && !error ? response?.facets : undefined
  // Memoized: it is compared by identity below.
  const latest = useMemo(() => parseSearchCategoryAvailability(facets), [facets])

  // The last good response outlives failures, but not its scope.
  const [held, setHeld] = useState({ enabled, scopeKey, snapshot: latest })
  const isSameScope = held.scopeKey === scopeKey && held.enabled === enabled
  // A changed scope or switch replaces the snapshot even with null; within a scope only a new good
  // one does.
  if (!isSameScope || (latest && latest !== held.snapshot)) setHeld({ enabled, scopeKey, snapshot: latest })

  // Until a good answer has come, the age is infinite and counts as stale.
  const answeredAt = useRef(-Infinity)
  useEffect(() => {
    if (latest) answeredAt.current = Date.now()
  }, [latest])

  const wasActive = useRef(isActive)
  // Only the step from inactive to active may refetch, so runs caused by the other dependencies do
  // nothing more. Without a `response` the first request is left to the query itself. A failed
  // refetch is ignored because the held snapshot still serves.
  useEffect(() => {
    const hasReturned = isActive && !wasActive.current
    wasActive.current = isActive
    const isStale = Date.now() - answeredAt.current >= freshForMs
    if (hasReturned && isRunning && response && isStale) refetch().catch(() => {})
  }, [isActive, isRunning, response, refetch])

  return <SearchCategoryAvailabilityContext value={held}>{children}</SearchCategoryAvailabilityContext>
}
