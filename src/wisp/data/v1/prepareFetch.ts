import { useCallback } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { FetchOptions } from '../fetch/fetchTypes'
import { Headers } from '../Headers'
import type { FetchFunction } from '../FetchFunction'
import { addContextHeaders } from './addContextHeaders'
import { useV1Context, type V1ContextInput } from './V1Context'

type PrepareFetch = NonNullable<FetchOptions['prepareFetch']>

/** Says on every request for which account and mode it acts. */
export const wrapFetchWithContextHeaders =
  (v1Context: V1ContextInput, fetch: FetchFunction): FetchFunction =>
  (url, init = {}, extra) => {
    const headers = new Headers(init.headers)
    addContextHeaders(headers, v1Context)
    return fetch(url, { ...init, headers: headers.getFetchHeaders() }, extra)
  }

/** The caller's own preparation sees the request first, before the context headers are on it. */
export const getPrepareFetchOption =
  (prepareFetch: PrepareFetch | undefined, v1Context: V1ContextInput): PrepareFetch =>
  (fetch) => {
    const withContext = wrapFetchWithContextHeaders(v1Context, fetch)
    return prepareFetch ? prepareFetch(withContext) : withContext
  }

/** New with the account and mode only: a fetch hook asks again when its preparation changes. */
export function useGetPrepareFetchOption(prepareFetch: PrepareFetch | undefined): PrepareFetch {
  const v1Context = useV1Context()
  const latest = useLatest(prepareFetch)
  return useCallback((fetch) => getPrepareFetchOption(latest.current, v1Context)(fetch), [latest, v1Context])
}
