import { useCallback } from 'react'
import { useLatest } from '../classic/useLatest'
import {
  useImperativeJsonFetch,
  useImperativeTextFetch,
  useJsonFetch,
  useLazyJsonFetch,
  useLazyTextFetch,
  useTextFetch,
} from '../fetch/fetchHooks'
import type { FetchOptions } from '../fetch/fetchTypes'
import type { ImperativeFetch } from '../fetch/useImperativeBaseFetch'
import { getPrepareFetchOption, useGetPrepareFetchOption } from './prepareFetch'
import { useV1Context } from './useV1Context'

const noOptions: FetchOptions = {}

/** The fetch hooks for the account and mode of the screen tree. */
const useWithContext = (options: FetchOptions): FetchOptions => ({
  ...options,
  prepareFetch: useGetPrepareFetchOption(options.prepareFetch),
})

export const useV1TextFetch = (url: string, options = noOptions) => useTextFetch(url, useWithContext(options))

export const useV1JsonFetch = <Data = unknown>(url: string, options = noOptions) =>
  useJsonFetch<Data>(url, useWithContext(options))

export const useV1LazyTextFetch = (url: string, options = noOptions) =>
  useLazyTextFetch(url, useWithContext(options))

export const useV1LazyJsonFetch = <Data = unknown>(url: string, options = noOptions) =>
  useLazyJsonFetch<Data>(url, useWithContext(options))

export const useV1ImperativeTextFetch = () => useImperativeWithContext(useImperativeTextFetch())

export const useV1ImperativeJsonFetch = <Data = unknown>() =>
  useImperativeWithContext(useImperativeJsonFetch<Data>())

function useImperativeWithContext<Data>(fetch: ImperativeFetch<Data>): ImperativeFetch<Data> {
  const latest = useLatest(useV1Context())
  return useCallback(
    (url, options = {}, extra) => {
      const prepareFetch = getPrepareFetchOption(options.prepareFetch, latest.current)
      return fetch(url, { ...options, prepareFetch }, extra)
    },
    [fetch, latest],
  )
}
