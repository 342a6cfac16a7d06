/*
 * Binds the three base hooks to a response type, which decides whether the body is read as text or
 * parsed as JSON. The plain hooks send on mount and the lazy ones when their returned function is
 * called, both for a URL given at render; the imperative ones take URL and options with each call.
 */
import type { FetchOptions } from './fetchTypes'
import { useBaseFetch } from './useBaseFetch'
import { useImperativeBaseFetch } from './useImperativeBaseFetch'
import { useLazyBaseFetch } from './useLazyBaseFetch'

export const useTextFetch = (url: string, options?: FetchOptions) =>
  useBaseFetch<string>(url, options, 'text')

export const useJsonFetch = <Data = unknown>(url: string, options?: FetchOptions) =>
  useBaseFetch<Data>(url, options, 'json')

export const useLazyTextFetch = (url: string, options?: FetchOptions) =>
  useLazyBaseFetch<string>(url, options, 'text')

export const useLazyJsonFetch = <Data = unknown>(url: string, options?: FetchOptions) =>
  useLazyBaseFetch<Data>(url, options, 'json')

export const useImperativeTextFetch = () => useImperativeBaseFetch<string>('text')

export const useImperativeJsonFetch = <Data = unknown>() => useImperativeBaseFetch<Data>('json')

/** For submitting form data. The response is parsed as JSON. */
export const useImperativeFormDataFetch = <Data = unknown>() => useImperativeBaseFetch<Data>('json')
