/*
 * Holds a fetch back until the returned function is called, then runs it in an effect and derives
 * the returned state during render. A call raises a counter, and the counter, URL, options and
 * source together form a request object whose identity drives everything else. The effect sends
 * that object, and the answer is stored beside it, so a result counts only while its own request
 * is still the current one.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import {
  usePerformanceMonitorTrackStart,
  usePerformanceMonitorTrackStop,
} from '@/observability/performanceMonitorHooks'
import { useLatest } from '@/utils/useLatest'
import { useStable } from '@/utils/useStable'
import { useDataConfig } from '../client/useDataConfig'
import type { FetchOptions, FetchState, ResponseType } from './fetchTypes'
import { fullFetch } from './fullFetch'
import { trackKey, trackName } from './trackKey'
import { useLogFetch } from './useLogFetch'
import { useRequestSource, withRequestSource } from './useRequestSource'
import { useTransport } from './useTransport'

const noOptions: FetchOptions = {}
/**
 * Shared, so that the memoized state keeps its identity across renders while a request is loading.
 */
const running = { loading: true }

/** Sends the request when `fetchNow` is called, and after that whenever the URL or options change. */
export function useLazyBaseFetch<Data>(
  url: string,
  givenOptions: FetchOptions = noOptions,
  responseType: ResponseType,
): [fetchNow: () => void, state: FetchState<Data>] {
  // Keeps the `retry` of the first render. Any later difference throws, including one between
  // undefined and a function, so callers must pass a stable reference.
  const [firstRetry] = useState(() => givenOptions.retry)
  if (firstRetry !== givenOptions.retry)
    throw new ReferenceError(
      'You are changing the reference of the `retry` function across renders, which is not allowed to prevent infinite re-renders',
    )
  const options = useStable(givenOptions)
  const source = useRequestSource()(options.component)
  const log = useLogFetch(useDataConfig().observability)
  const transport = useLatest(useTransport())
  const trackStart = usePerformanceMonitorTrackStart()
  const trackStop = usePerformanceMonitorTrackStop()
  const [calls, setCalls] = useState(0)
  const [answered, setAnswered] = useState<{ request: object; state: FetchState<Data> }>()
  // The updater form needs no dependencies, so the function never changes. Two calls in one batch
  // take the count from 0 to 2 but send a single request.
  const fetchNow = useCallback(() => setCalls((count) => count + 1), [])

  // Identity matters: each new object triggers a request.
  const request = useMemo(
    () => ({ calls, url, options: { ...options, headers: withRequestSource(source, options.headers) } }),
    [calls, url, options, source],
  )
  useEffect(() => {
    if (request.calls === 0) return undefined
    const aborter = new AbortController()
    const init = { ...request.options, signal: aborter.signal }
    const key = trackKey(request.url, init)
    const endTrack = trackStart(trackName(request.url), key)
    // Runs once the answer is in and again in the cleanup, so a request can be ended twice.
    const end = () => {
      endTrack()
      trackStop(key)
    }
    const prepare = init.prepareFetch ?? ((fetch) => fetch)
    const sent = { url: request.url, options: init, transport: prepare(transport.current) }
    void fullFetch<Data>(sent, responseType, log).then((state) => {
      if (!state) return
      end()
      setAnswered({ request, state })
    })
    // Runs before the next request is sent and on unmount, so a superseded request is aborted.
    return () => {
      end()
      aborter.abort()
    }
  }, [request, responseType, log, transport, trackStart, trackStop])

  // An answer to an earlier request fails this comparison, so loading shows in the very render
  // that creates a new request, with no extra state update.
  const current = answered?.request === request ? answered.state : running
  // Callers use the state as an effect dependency.
  const state = useMemo(
    () => (calls > 0 ? { called: true, ...current } : { called: false, loading: false }),
    [calls, current],
  )
  return [fetchNow, state]
}
