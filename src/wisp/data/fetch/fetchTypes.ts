import type { FetchFunction, FetchInit } from '../FetchFunction'

export type ResponseType = 'text' | 'json'

export type FetchState<Data> = {
  called?: boolean
  loading: boolean
  error?: Error
  status?: number
  statusText?: string
  headers?: Response['headers']
  data?: Data
  redirected?: boolean
  type?: string
  url?: string
}

export type FetchOptions = FetchInit & {
  /** The calling component, for reports. */
  component?: string
  /** Wraps the fetch function for this request. Keep its identity stable: a new function triggers a new request. */
  prepareFetch?: (fetch: FetchFunction) => FetchFunction
  expectedErrors?: readonly number[]
  mutedErrors?: readonly number[]
  /** Whether to try again after this failure. */
  retry?: (failure: FetchState<unknown>, attempt: number) => boolean | Promise<boolean>
}

type LoggedResponse = Pick<Response, 'headers' | 'status' | 'statusText' | 'url'>

export type LogFetch = (
  response: LoggedResponse,
  duration: number | null,
  start: number | null,
  end: number | null,
  options: Pick<FetchOptions, 'component' | 'expectedErrors' | 'mutedErrors'>,
) => void
