import {
  useImperativeJsonFetch,
  useImperativeTextFetch,
  useJsonFetch,
  useLazyJsonFetch,
  useLazyTextFetch,
  useTextFetch,
} from '@wisp/data'
import type { FetchOptions } from '@wisp/data/fetch/fetchTypes'
import { useCallback } from 'react'
import type { MaybeToken } from './classic/v2Types'
import { getPrepareFetchOption, useGetPrepareFetchOption } from './prepareFetch'

/** Plain requests in the scope of a token. */
export type V2FetchOptions = FetchOptions & { token: MaybeToken }

function usePrepared({ token, ...options }: V2FetchOptions): FetchOptions {
  return { ...options, prepareFetch: useGetPrepareFetchOption(token, options.prepareFetch) }
}

const prepare = ({ token, ...options }: V2FetchOptions): FetchOptions => ({
  ...options,
  prepareFetch: getPrepareFetchOption(options.prepareFetch, token),
})

export const useV2TextFetch = (url: string, options: V2FetchOptions) =>
  useTextFetch(url, usePrepared(options))

export const useV2JsonFetch = <Data = unknown>(url: string, options: V2FetchOptions) =>
  useJsonFetch<Data>(url, usePrepared(options))

export const useV2LazyTextFetch = (url: string, options: V2FetchOptions) =>
  useLazyTextFetch(url, usePrepared(options))

export const useV2LazyJsonFetch = <Data = unknown>(url: string, options: V2FetchOptions) =>
  useLazyJsonFetch<Data>(url, usePrepared(options))

export function useV2ImperativeTextFetch() {
  const fetch = useImperativeTextFetch()
  return useCallback((url: string, options: V2FetchOptions) => fetch(url, prepare(options)), [fetch])
}

export function useV2ImperativeJsonFetch<Data = unknown>() {
  const fetch = useImperativeJsonFetch<Data>()
  return useCallback(
    (url: string, options: V2FetchOptions, extra?: unknown) => fetch(url, prepare(options), extra),
    [fetch],
  )
}
