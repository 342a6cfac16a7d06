/*
 * Gives the data library's plain fetch hooks a form that takes a token. Each wrapper removes the
 * token from the options and turns it into a prepareFetch that adds the gateway headers. Hooks
 * that get their options at render use the memoized version, while the imperative ones build it at
 * call time.
 */
import {
  useImperativeJsonFetch,
  useImperativeTextFetch,
  useJsonFetch,
  useLazyJsonFetch,
  useLazyTextFetch,
  useTextFetch,
  useUNSTABLE_SuspenseJsonFetch,
  useUNSTABLE_SuspenseTextFetch,
} from '@wisp/data'
import type { FetchOptions } from '@wisp/data/fetch/fetchTypes'
import type { SuspenseFetchOptions } from '@wisp/data/revamped/fetch/suspenseFetchTypes'
import { useCallback } from 'react'
import type { MaybeToken } from './classic/v2Types'
import { getV2Context } from './getV2Context'
import { getPrepareFetchOption, useGetPrepareFetchOption } from './prepareFetch'

/** Plain requests in the scope of a token. */
export type V2FetchOptions = FetchOptions & { token: MaybeToken }

/**
 * The memoized prepareFetch keeps its identity while the token does, so an inline prepareFetch
 * from the caller causes no refetch on every render.
 */
function usePrepared({ token, ...options }: V2FetchOptions): FetchOptions {
  return { ...options, prepareFetch: useGetPrepareFetchOption(token, options.prepareFetch) }
}

/**
 * Calls no hooks, so unlike usePrepared it can run inside the callbacks of the imperative hooks,
 * where the token is first known.
 */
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

type V2SuspenseFetchOptions = Omit<SuspenseFetchOptions, 'scope'> & { token: MaybeToken }

/**
 * The scope keeps tokens apart in the cache: for one URL, reading with a wksp_1 token twice and a
 * wksp_2 token once makes two requests.
 */
const useScoped = ({ token, ...options }: V2SuspenseFetchOptions): SuspenseFetchOptions => ({
  ...options,
  scope: getV2Context(token),
  prepareFetch: useGetPrepareFetchOption(token, options.prepareFetch),
})

export const useV2SuspenseTextFetch = (url: string, options: V2SuspenseFetchOptions) =>
  useUNSTABLE_SuspenseTextFetch(url, useScoped(options))

export const useV2SuspenseJsonFetch = <Data = unknown>(url: string, options: V2SuspenseFetchOptions) =>
  useUNSTABLE_SuspenseJsonFetch<Data>(url, useScoped(options))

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
