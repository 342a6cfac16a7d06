import type {
  ApolloCache,
  ApolloClient,
  ErrorPolicy,
  TypedDocumentNode,
  WatchQueryFetchPolicy,
} from '@apollo/client'
import { useContext, useEffect, useMemo, useRef } from 'react'
import { useLatest } from '@/utils/useLatest'
import { getDataResets } from '../client/dataResets'
import { getChangeCount, readUntilCurrent } from '../client/links/changes'
import { getOperationKey } from '../client/links/operationKey'
import { setQuietTimeout } from '../client/setQuietTimeout'
import { type ApolloError, isUnauthorized, toApolloError } from '../errors'
import type { OperationContext } from '../operationContext'
import { disconnectedQueries, failedQueries, ScreenQueriesContext } from './screenQueries'

type Variables = Record<string, unknown>

/** After a request that found no connection. Each further wait is twice as long. */
const firstRetryMs = 5000

type Renewed<Data> = {
  client: ApolloClient
  query: TypedDocumentNode<Data, Variables>
  variables: Variables
  context: OperationContext
  fetchPolicy: WatchQueryFetchPolicy | undefined
  errorPolicy: ErrorPolicy | undefined
  skip: boolean
  /** False for queries that renew themselves: polled ones, and those of a prefetch. */
  isAutomatic: boolean
  data: Data | undefined
  error: ApolloError | undefined
  loading: boolean
  refetch: () => Promise<unknown>
  /** Takes the result from the cache, without the error of an earlier request. */
  readAgain: () => void
  mergeRenewed: ((previous: Data, fresh: Data) => Data) | undefined
}

/**
 * Fetches a query again in the background when it opens with cached data, when the user returns to its screen, and when
 * the connection is back after a request that found none. What is on screen stays until the response arrives.
 */
export function useRenewal<Data>(options: Renewed<Data>): void {
  const { client, query, variables, fetchPolicy, skip, error, loading } = options
  const screenQueries = useContext(ScreenQueriesContext)
  const latest = useLatest(options)
  const isMissed = useRef(false)
  /** How often the connection had been back when the latest request was sent. */
  const sentAt = useRef(0)
  const retry = useRef({ isWanted: false, delay: firstRetryMs, cancel: () => {} })
  // Any other policy was chosen because of what it does: reading once, for example.
  const isRenewed = !skip && options.isAutomatic && (!fetchPolicy || fetchPolicy === 'cache-and-network')

  const { renew, repeat } = useMemo(() => {
    async function renewNow(): Promise<void> {
      const renewed = latest.current
      isMissed.current = false
      retry.current.cancel()
      sentAt.current = disconnectedQueries.count
      try {
        if (isCached(renewed.fetchPolicy)) await renewQuery(renewed)
        else await renewed.refetch()
      } catch (thrown) {
        forget(renewed.client.cache, renewed.query, renewed.variables)
        isMissed.current = foundNoConnection(toApolloError(thrown))
      }
      if (isMissed.current) repeatLater()
    }

    function repeatLater(): void {
      const { isWanted, delay, cancel } = retry.current
      // It was back before the old request had failed.
      if (sentAt.current !== disconnectedQueries.count) void renewNow()
      // With a weak signal the phone does not report that the connection was gone, or that it is back.
      else if (isWanted && isCached(latest.current.fetchPolicy)) {
        cancel()
        const isInView = () => screenQueries?.isInView() ?? true
        retry.current.cancel = setQuietTimeout(() => (isInView() ? void renewNow() : repeatLater()), delay)
        retry.current.delay *= 2
      }
    }
    return { renew: renewNow, repeat: repeatLater }
  }, [latest, screenQueries])

  useEffect(() => {
    if (skip) return
    if (loading) {
      retry.current.cancel()
      sentAt.current = disconnectedQueries.count
      markSent(client.cache, query, variables)
    } else if (error) {
      forget(client.cache, query, variables)
      if (foundNoConnection(error)) repeat()
    }
  }, [client, query, variables, skip, loading, error, repeat])

  useEffect(() => {
    const { data, loading: isSent } = latest.current
    const isFromCache = isRenewed && !isSent && data !== undefined
    if (isFromCache && !isRecentlySent(client.cache, query, variables)) void renew()
  }, [client, query, variables, isRenewed, latest, renew])

  useEffect(() => {
    if (skip) return undefined
    const hasOnlyError = () => latest.current.error !== undefined && latest.current.data === undefined
    const isDisconnected = () => isMissed.current || foundNoConnection(latest.current.error)
    // Signing in again is up to the user.
    const hasFailed = () => hasOnlyError() && !isUnauthorized(latest.current.error)
    const renewIf = (isNeeded: () => boolean) => () => {
      retry.current.delay = firstRetryMs
      if (isNeeded()) void renew()
    }
    const leaveGroups = [
      screenQueries?.add(renewIf(() => isRenewed || hasOnlyError())),
      disconnectedQueries.add(renewIf(isDisconnected)),
      failedQueries.add(renewIf(hasFailed)),
    ]
    const retries = retry.current
    retries.isWanted = true
    return () => {
      retries.isWanted = false
      retries.cancel()
      leaveGroups.forEach((leave) => leave?.())
    }
  }, [skip, isRenewed, screenQueries, latest, renew])
}

const foundNoConnection = (error: ApolloError | undefined) =>
  Boolean(error?.networkError) && !isUnauthorized(error)

const isCached = (policy: WatchQueryFetchPolicy | undefined) =>
  policy !== 'no-cache' && policy !== 'network-only'

const hasAllRoots = (data: unknown) => {
  const roots = Object.values(data ?? {})
  return roots.length > 0 && !roots.includes(null)
}

/** Writes the response to the cache, from which the mounted queries take it. */
const renewQuery = <Data>({
  client,
  query,
  variables,
  context,
  errorPolicy,
  mergeRenewed,
  error,
  readAgain,
}: Renewed<Data>): Promise<void> =>
  readUntilCurrent(async (isOvertaken) => {
    markSent(client.cache, query, variables)
    // "no-cache": the client would write the response to the cache even when a change has made it stale meanwhile.
    const { data, error: failure } = await client.query<unknown, Variables>({
      query,
      variables,
      context: { ...context },
      fetchPolicy: 'no-cache',
      ...(errorPolicy && { errorPolicy }),
    })
    // With the error policy "all", a part of the response may have failed. The rest counts.
    if (failure && !hasAllRoots(data)) throw failure
    if (!data || isOvertaken()) return
    const fresh = data as Data
    const previous = mergeRenewed && client.readQuery<Data, Variables>({ query, variables })
    client.writeQuery({
      query: query as TypedDocumentNode<unknown, Variables>,
      variables,
      data: previous ? mergeRenewed(previous as Data, fresh) : fresh,
    })
    // The client reports nothing when the data is unchanged, and would keep the error.
    if (error) readAgain()
  })

/** A screen that opens sooner than this many ms after a query was sent does not renew it, unless something was changed. */
const recentMs = 30_000

type Request = { at: number; changeCount: number }
type Target = [ApolloCache, TypedDocumentNode<unknown, Variables>, Variables]

const sent = new WeakMap<ApolloCache, Map<string, Request>>()

// The clock may have been set back since.
const isRecent = ({ at, changeCount }: Request) =>
  Math.abs(Date.now() - at) < recentMs && changeCount === getChangeCount()

const keyOf = (...[cache, query, variables]: Target) =>
  getOperationKey({ query, variables }, getDataResets(cache))

function markSent(...target: Target): void {
  const [cache] = target
  const requests = sent.get(cache) ?? new Map<string, Request>()
  sent.set(cache, requests)
  // A chart has other variables each time, so the old ones would add up.
  for (const [key, request] of requests) if (!isRecent(request)) requests.delete(key)
  requests.set(keyOf(...target), { at: Date.now(), changeCount: getChangeCount() })
}

const forget = (...target: Target) => void sent.get(target[0])?.delete(keyOf(...target))

function isRecentlySent(...target: Target): boolean {
  const request = sent.get(target[0])?.get(keyOf(...target))
  return request !== undefined && isRecent(request)
}
