import { NetworkStatus, type WatchQueryFetchPolicy } from '@apollo/client'
import { ServerError } from '@apollo/client/errors'
import { useContext, useEffect, useMemo, useRef } from 'react'
import { useLatest } from '@/utils/useLatest'
import { hasJustChanged } from '../client/links/changes'
import { setQuietTimeout } from '../client/setQuietTimeout'
import { type ApolloError, isUnauthorized, toApolloError } from '../errors'
import { currentLists, recentRequests } from './recentRequests'
import { type RenewedQuery, renewQuery } from './renewQuery'
import { disconnectedQueries, failedQueries, ScreenQueriesContext } from './screenQueries'

/** After a request that found no connection. Each further wait is twice as long, up to the longest. */
const firstRetryMs = 5000
const longestRetryMs = 5 * 60_000

type Options<Data> = RenewedQuery<Data> & {
  fetchPolicy: WatchQueryFetchPolicy | undefined
  skip: boolean
  /** False for queries that renew themselves: polled ones, and those of a prefetch. */
  isAutomatic: boolean
  data: Data | undefined
  loading: boolean
  networkStatus: NetworkStatus
  refetch: () => Promise<unknown>
}

/**
 * Fetches a query again in the background when it opens with cached data, when the user returns to its screen, and when
 * the connection is back after a request that found none. What is on screen stays until the response arrives.
 */
export function useRenewal<Data>(options: Options<Data>): void {
  const { client, query, variables, fetchPolicy, skip, error, loading, networkStatus } = options
  const screenQueries = useContext(ScreenQueriesContext)
  const latest = useLatest(options)
  const isMissed = useRef(false)
  /** How often the connection had been back when the latest request was sent. */
  const sentAt = useRef(0)
  const runCount = useRef(0)
  const retry = useRef({ isWanted: false, delay: firstRetryMs, cancel: () => {} })
  // Any other policy was chosen because of what it does: reading once, for example.
  const isRenewed = !skip && options.isAutomatic && (!fetchPolicy || fetchPolicy === 'cache-and-network')

  const { renew, repeat } = useMemo(() => {
    async function renewNow(): Promise<void> {
      const renewed = latest.current
      isMissed.current = false
      retry.current.cancel()
      sentAt.current = disconnectedQueries.count
      const run = ++runCount.current
      const isWanted = () =>
        run === runCount.current && retry.current.isWanted && latest.current.variables === renewed.variables
      try {
        if (isCached(renewed.fetchPolicy)) await renewQuery(renewed, isWanted)
        else await renewed.refetch()
      } catch (thrown) {
        recentRequests.forget(renewed.client.cache, renewed.query, renewed.variables)
        isMissed.current = foundNoConnection(toApolloError(thrown))
      }
      if (isMissed.current) repeatLater()
      else retry.current.delay = firstRetryMs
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
        retry.current.delay = Math.min(2 * delay, longestRetryMs)
      }
    }
    return { renew: renewNow, repeat: repeatLater }
  }, [latest, screenQueries])

  useEffect(() => {
    if (skip) return
    if (loading) {
      retry.current.cancel()
      sentAt.current = disconnectedQueries.count
      recentRequests.mark(client.cache, query, variables)
      // Every other request begins the list again.
      if (networkStatus !== NetworkStatus.fetchMore && !hasJustChanged())
        currentLists.mark(client.cache, query, variables)
    } else if (error) {
      recentRequests.forget(client.cache, query, variables)
      currentLists.forget(client.cache, query, variables)
      if (foundNoConnection(error)) repeat()
    } else retry.current.delay = firstRetryMs
  }, [client, query, variables, skip, loading, networkStatus, error, repeat])

  useEffect(() => {
    const { data, loading: isSent } = latest.current
    const isFromCache = isRenewed && !isSent && data !== undefined
    if (isFromCache && !recentRequests.has(client.cache, query, variables)) void renew()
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

/** The gateway has answered where there is a `ServerError`, for instance that the user lacks a right. */
const foundNoConnection = (error: ApolloError | undefined) =>
  Boolean(error?.networkError) && !ServerError.is(error?.networkError) && !isUnauthorized(error)

const isCached = (policy: WatchQueryFetchPolicy | undefined) =>
  policy !== 'no-cache' && policy !== 'network-only'
