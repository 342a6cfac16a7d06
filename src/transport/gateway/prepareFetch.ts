import { useCallback } from 'react'
import { useLatest } from '@/utils/useLatest'
import { type FetchFunction, Headers } from '@wisp/data'
import type { FetchOptions } from '@wisp/data/fetch/fetchTypes'
import type { MaybeToken } from './classic/v2Types'
import { addContextHeaders, addHttpHeaders, getSchemaVersion } from './contextHeaders'
import { getV2Context } from './getV2Context'

type PrepareFetch = NonNullable<FetchOptions['prepareFetch']>

/** Adds the schema version and the token's context headers to every request. */
export function wrapFetchWithHttpHeaders(fetch: FetchFunction, token: MaybeToken): FetchFunction {
  const schemaVersion = getSchemaVersion()
  return (input, init = {}, extra) => {
    const headers = new Headers(init.headers)
    addHttpHeaders(headers, schemaVersion)
    addContextHeaders(headers, getV2Context(token))
    return fetch(input, { ...init, headers: headers.getFetchHeaders() }, extra)
  }
}

/** The context headers are added first, so the caller's own `prepareFetch` sees them. */
export const getPrepareFetchOption =
  (prepareFetch: PrepareFetch | undefined, token: MaybeToken): PrepareFetch =>
  (fetch) =>
    wrapFetchWithHttpHeaders(prepareFetch ? prepareFetch(fetch) : fetch, token)

/** Changes only with the token, because a fetch hook refetches when its `prepareFetch` changes. */
export function useGetPrepareFetchOption(
  token: MaybeToken,
  prepareFetch: PrepareFetch | undefined,
): PrepareFetch {
  const latest = useLatest(prepareFetch)
  return useCallback((fetch) => getPrepareFetchOption(latest.current, token)(fetch), [latest, token])
}
