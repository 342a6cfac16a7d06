/*
 * Turns a fetch call into a state object that holds the response details, the data and any error.
 * An outer loop repeats the single attempt for as long as the caller's `retry` agrees, and each
 * failed attempt is logged unless it was aborted.
 */
import type { FetchFunction } from '../FetchFunction'
import type { FetchOptions, FetchState, LogFetch, ResponseType } from './fetchTypes'

type Request = { url: string; options: FetchOptions; transport: FetchFunction; extra?: unknown }

/** Sends a request and reads the response. Failures resolve with `error` set; an aborted request resolves to null. */
export async function fullFetch<Data>(
  request: Request,
  responseType: ResponseType,
  log: LogFetch,
): Promise<FetchState<Data> | null> {
  const { retry, signal } = request.options
  for (let attempt = 1; ; attempt++) {
    const state = await send<Data>(request, responseType, log)
    // Checked before `retry`, so an aborted request is not offered for another attempt.
    if (signal?.aborted) return null
    if (!state.error || !(await retry?.(state, attempt))) return state
  }
}

async function send<Data>(
  { url, options, transport, extra }: Request,
  responseType: ResponseType,
  log: LogFetch,
): Promise<FetchState<Data>> {
  const start = performance.now()
  const failed = (error: Error, response: Partial<Response>): FetchState<Data> => {
    const end = performance.now()
    // Without a response, the log gets status 0 and the error's message, while the returned state
    // leaves `status` undefined.
    const { status = 0, statusText = error.message, headers = new globalThis.Headers() } = response
    if (!options.signal?.aborted)
      log({ status, statusText, headers, url: response.url || url }, end - start, start, end, options)
    return { ...describe(response), loading: false, error }
  }
  // Declared outside the `try`, so that an unreadable body still reports the status that arrived.
  let response: Response | undefined
  try {
    const {
      component: _,
      prepareFetch: __,
      expectedErrors: ___,
      mutedErrors: ____,
      retry: _____,
      ...init
    } = options
    response = await transport(url, init, extra)
    const data = (await (responseType === 'json' ? response.json() : response.text())) as Data
    // The body is read before this check, so a failure keeps it: a 404 with a JSON body gives the
    // error `HTTP 404` and the parsed `data`.
    if (!response.ok) return { ...failed(new Error(`HTTP ${response.status}`), response), data }
    return { ...describe(response), loading: false, data }
  } catch (error) {
    return failed(error instanceof Error ? error : new Error(String(error)), response ?? {})
  }
}

const describe = ({ status, statusText, headers, redirected, type, url }: Partial<Response>) => ({
  status,
  statusText,
  headers,
  redirected,
  type,
  url,
})
