/*
 * Starts a fetch during render and keeps its promise in the client's raw fetch cache, under a key
 * made from the request. A render that finds no entry begins the request and suspends; the next
 * attempt finds the entry by the same key and returns its answer or throws its failure.
 */
import { canonicalStringify } from '@apollo/client/utilities'
import { useCallback, useSyncExternalStore } from 'react'
import type { FetchOptions, FetchState, ResponseType } from '../../fetch/fetchTypes'
import { fullFetch } from '../../fetch/fullFetch'
import { useRequestSource, withRequestSource } from '../../fetch/useRequestSource'
import type { RawFetchCache } from '../client/RawFetchCache'
import { transformToStatefulPromise, unwrap } from '../client/statefulPromise'
import { useDataRevamp } from '../DataRevampContext'
import type { SuspenseFetchOptions, SuspenseFetchResult } from './suspenseFetchTypes'
import { useFetchLog } from './useFetchLog'

/** Fetches during render, suspending until the response arrives. Identical fetches share a request and its error. */
export function useSuspenseBaseFetch<Data>(
  url: string,
  { scope, ...given }: SuspenseFetchOptions,
  responseType: ResponseType,
): SuspenseFetchResult<Data> {
  const { fetchFunction, rawFetchCache } = useDataRevamp().client
  const log = useFetchLog()
  const options: FetchOptions = { ...given, headers: withRequestSource(useRequestSource()(), given.headers) }
  // Object keys are sorted, so the order of options does not matter. Functions are left out of the
  // string, which is why `scope` has to stand for what `prepareFetch` adds.
  const key = canonicalStringify({ url, scope, responseType, ...options })
  const known = useEntry(rawFetchCache, key)

  function begin() {
    const transport = options.prepareFetch?.(fetchFunction) ?? fetchFunction
    const entry = transformToStatefulPromise(
      fullFetch({ url, options, transport }, responseType, log).then(requireAnswer),
    )
    // Stored before the render suspends: React drops the state of a component that suspends while
    // mounting, so the retry can find its request only in the cache.
    rawFetchCache.addStatefulPromise(key, entry)
    return entry
  }
  const { loading: _loading, error: _error, ...answer } = unwrap(known ?? begin()) as FetchState<Data>
  return { called: true, ...answer }
}

function useEntry(cache: RawFetchCache, key: string) {
  const subscribe = useCallback((onChange: () => void) => cache.subscribe(key, onChange), [cache, key])
  const getEntry = () => cache.getStatefulPromise(key)
  return useSyncExternalStore(subscribe, getEntry, getEntry)
}

function requireAnswer(state: FetchState<unknown> | null): FetchState<unknown> {
  if (!state) throw new Error("Fetch didn't return a valid state")
  // Turns an error in the state into a rejection, which `unwrap` then throws during render.
  if (state.error) throw state.error
  return state
}
