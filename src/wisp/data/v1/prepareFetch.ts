import { useCallback } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { FetchOptions } from '../fetch/fetchTypes'
import { Headers } from '../Headers'
import type { FetchFunction } from '../FetchFunction'
import { addContextHeaders } from './addContextHeaders'
import { useV1Context, type V1ContextInput } from './V1Context'

type PrepareFetch = NonNullable<FetchOptions['prepareFetch']>

/** Adds the account and mode headers to every request. */
export const wrapFetchWithContextHeaders =
  (v1Context: V1ContextInput, fetch: FetchFunction): FetchFunction =>
  (url, init = {}, extra) => {
    const headers = new Headers(init.headers)
    addContextHeaders(headers, v1Context)
    return fetch(url, { ...init, headers: headers.getFetchHeaders() }, extra)
  }

/** The caller's `prepareFetch` sees the request first, before the context headers are added. */
export const getPrepareFetchOption =
  (prepareFetch: PrepareFetch | undefined, v1Context: V1ContextInput): PrepareFetch =>
  (fetch) => {
    const withContext = wrapFetchWithContextHeaders(v1Context, fetch)
    return prepareFetch ? prepareFetch(withContext) : withContext
  }

/** Changes identity only with the V1 context, because a fetch hook refetches when `prepareFetch` changes. */
export function useGetPrepareFetchOption(prepareFetch: PrepareFetch | undefined): PrepareFetch {
  const v1Context = useV1Context()
  const latest = useLatest(prepareFetch)
  return useCallback((fetch) => getPrepareFetchOption(latest.current, v1Context)(fetch), [latest, v1Context])
}
