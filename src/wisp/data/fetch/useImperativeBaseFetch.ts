/*
 * Gives a component a fetch function that takes the URL and options with each call. The function
 * keeps its identity across renders and looks up the latest log, transport and request source when
 * called. Its requests share one abort controller, which is created on mount.
 */
import { useCallback, useEffect, useRef } from 'react'
import { useLatest } from '@/utils/useLatest'
import { useDataConfig } from '../client/useDataConfig'
import type { FetchOptions, FetchState, ResponseType } from './fetchTypes'
import { fullFetch } from './fullFetch'
import { useLogFetch } from './useLogFetch'
import { useRequestSource, withRequestSource } from './useRequestSource'
import { useTransport } from './useTransport'

export type ImperativeOptions = FetchOptions & { __doNotUseUnlessApprovedSkipAbortOnUnmount?: boolean }

export type ImperativeFetch<Data> = (
  url: string,
  options?: ImperativeOptions,
  extra?: unknown,
) => Promise<FetchState<Data>>

/** Returns a fetch function whose requests are aborted on unmount. An aborted request's promise never settles. */
export function useImperativeBaseFetch<Data>(responseType: ResponseType): ImperativeFetch<Data> {
  const log = useLogFetch(useDataConfig().observability)
  const latest = useLatest({ log, transport: useTransport(), source: useRequestSource() })
  const aborter = useRef<AbortController | undefined>(undefined)
  const outlivesComponent = useRef(false)
  useEffect(() => {
    // Created per mount, because an aborted controller stays aborted: after Strict Mode reruns the
    // effects, requests need a new one.
    aborter.current = new AbortController()
    return () => {
      if (!outlivesComponent.current) aborter.current?.abort()
    }
  }, [])
  return useCallback(
    (url, { __doNotUseUnlessApprovedSkipAbortOnUnmount: outlives, ...options } = {}, extra) => {
      outlivesComponent.current = Boolean(outlives)
      const { log: logFetch, transport, source } = latest.current
      const headers = withRequestSource(source(options.component), options.headers)
      // The component's signal comes after the spread, so it replaces a `signal` from the options.
      const request = { ...options, headers, signal: aborter.current?.signal }
      const prepare = options.prepareFetch ?? ((fetch) => fetch)
      return new Promise((resolve) => {
        void fullFetch<Data>(
          { url, options: request, transport: prepare(transport), extra },
          responseType,
          logFetch,
        ).then((result) => {
          // Null means aborted. Leaving the promise pending keeps the caller's follow-up code from
          // running after unmount.
          if (result) resolve(result)
        })
      })
    },
    [latest, responseType],
  )
}
