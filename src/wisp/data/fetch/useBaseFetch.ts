/*
 * Runs the lazy fetch from an effect, again whenever its function changes identity.
 */
import { useEffect } from 'react'
import type { FetchOptions, FetchState, ResponseType } from './fetchTypes'
import { useLazyBaseFetch } from './useLazyBaseFetch'

/** Sends the request on mount. */
export function useBaseFetch<Data>(
  url: string,
  options: FetchOptions | undefined,
  responseType: ResponseType,
): FetchState<Data> {
  const [fetchNow, state] = useLazyBaseFetch<Data>(url, options, responseType)
  useEffect(fetchNow, [fetchNow])
  // The first render comes before the effect, so it already reports loading.
  return { ...state, called: true, loading: state.called ? state.loading : true }
}
