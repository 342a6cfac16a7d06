/*
 * Gives each fetch hook a variant that sends the V1 context as headers, by wrapping prepareFetch.
 * The render-time hooks take a prepareFetch whose identity changes with the context, and the
 * suspense ones also pass the context as scope. The imperative ones read the context only when the
 * fetch is called, so the function they return does not change with it.
 */
import { useCallback } from 'react'
import { useLatest } from '@/utils/useLatest'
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
import {
  useUNSTABLE_SuspenseJsonFetch,
  useUNSTABLE_SuspenseTextFetch,
} from '../revamped/fetch/suspenseFetchHooks'
import type { SuspenseFetchOptions } from '../revamped/fetch/suspenseFetchTypes'
import { getPrepareFetchOption, useGetPrepareFetchOption } from './prepareFetch'
import { useV1Context } from './V1Context'

/**
 * One shared object, so that omitted options keep the same identity on every render.
 */
const noOptions = {}

/** Adds the current account and mode to a fetch hook's options. */
const useWithContext = (options: FetchOptions): FetchOptions => ({
  ...options,
  prepareFetch: useGetPrepareFetchOption(options.prepareFetch),
})

export const useV1TextFetch = (url: string, options: FetchOptions = noOptions) =>
  useTextFetch(url, useWithContext(options))

export const useV1JsonFetch = <Data = unknown>(url: string, options: FetchOptions = noOptions) =>
  useJsonFetch<Data>(url, useWithContext(options))

export const useV1LazyTextFetch = (url: string, options: FetchOptions = noOptions) =>
  useLazyTextFetch(url, useWithContext(options))

export const useV1LazyJsonFetch = <Data = unknown>(url: string, options: FetchOptions = noOptions) =>
  useLazyJsonFetch<Data>(url, useWithContext(options))

/**
 * Calls hooks, so it must run unconditionally during render. The scope comes after the spread and
 * replaces one that the caller gives.
 */
const useScoped = (options: SuspenseFetchOptions): SuspenseFetchOptions => ({
  ...options,
  scope: useV1Context(),
  prepareFetch: useGetPrepareFetchOption(options.prepareFetch),
})

export const useV1SuspenseTextFetch = (url: string, options: SuspenseFetchOptions = noOptions) =>
  useUNSTABLE_SuspenseTextFetch(url, useScoped(options))

export const useV1SuspenseJsonFetch = <Data = unknown>(
  url: string,
  options: SuspenseFetchOptions = noOptions,
) => useUNSTABLE_SuspenseJsonFetch<Data>(url, useScoped(options))

export const useV1ImperativeTextFetch = () => useImperativeWithContext(useImperativeTextFetch())

export const useV1ImperativeJsonFetch = <Data = unknown>() =>
  useImperativeWithContext(useImperativeJsonFetch<Data>())

function useImperativeWithContext<Data>(fetch: ImperativeFetch<Data>): ImperativeFetch<Data> {
  const latest = useLatest(useV1Context())
  return useCallback(
    (url, options = {}, extra) => {
      // Uses the plain function, not the hook, because this runs outside render. Taking
      // latest.current here means that a fetch begun after an account switch sends the new
      // account, even through a function kept from before it.
      const prepareFetch = getPrepareFetchOption(options.prepareFetch, latest.current)
      return fetch(url, { ...options, prepareFetch }, extra)
    },
    [fetch, latest],
  )
}
