/*
 * Fixes the response type of the shared Suspense fetch hook; JSON data is typed as unknown unless
 * the caller names a type.
 */
import type { SuspenseFetchOptions } from './suspenseFetchTypes'
import { useSuspenseBaseFetch } from './useSuspenseBaseFetch'

const noOptions: SuspenseFetchOptions = {}

export const useUNSTABLE_SuspenseTextFetch = (url: string, options = noOptions) =>
  useSuspenseBaseFetch<string>(url, options, 'text')

export const useUNSTABLE_SuspenseJsonFetch = <Data = unknown>(url: string, options = noOptions) =>
  useSuspenseBaseFetch<Data>(url, options, 'json')
