/*
 * Wraps a fetch so that each request and its response or failure are written to the app log, in as
 * much detail as the configured level asks for. One `Exchange` is created per request and carries
 * the cleaned URL, the config, the start time and the decision to withhold bodies from the request
 * log to the response log. Reading a body for the log uses it up, so at level "body" the caller
 * usually receives a rebuilt response.
 */
import { AppLogger } from '@/observability/AppLogger'
import { withBody } from '@/platform/network'
import type { NetworkFetch } from '@/platform/network.types'
import { areBodiesWithheld, getLoggedUrl, mask, maskSecrets } from './httpLogSecrets'
import type { HttpLoggerConfig } from './httpLoggerConfig'
import type { KelmorFetch } from './KelmorFetch'
import { headerEntries } from './normalizeHeaders'

/** Development only: the log contains full URLs and, on demand, bodies. Release builds log no requests. */
export const isLoggingEnabled = () => __DEV__

/** Logs each request and its response. The level may change between requests. */
export function createLoggingFetch(fetch: NetworkFetch, getConfig: () => HttpLoggerConfig): KelmorFetch {
  // Decided once, when the wrapper is created. With logging off, the given fetch itself is
  // returned and calls pass through no extra layer.
  if (!isLoggingEnabled()) return fetch
  return async (input, init) => {
    // Read once per request, so a level change while the request is under way does not leave its
    // response logged at another level.
    const config = getConfig()
    const address = String(input)
    if (config.level === 'none' || config.ignoredUrls.some((ignored) => address.includes(ignored))) {
      return fetch(input, init)
    }
    const url = getLoggedUrl(address, init)
    // Either the caller's flag or the address is enough to withhold the bodies. Their sizes are
    // still logged.
    const isWithheld = Boolean(init?.isPrivate) || areBodiesWithheld(address)
    const exchange: Exchange = { url, config, start: performance.now(), isWithheld }
    logRequest(exchange, init)
    let response: Response
    try {
      response = await fetch(input, init)
    } catch (error) {
      // Some platforms quote the URL in the error.
      const reason = String(error).split(address).join(url)
      AppLogger.log(`<-- HTTP FAILED: ${reason} ${url} (${elapsed(exchange)}ms)`)
      // Logging must not change the outcome, so the caller gets the original error.
      throw error
    }
    return logResponse(exchange, response)
  }
}

type Exchange = { url: string; config: HttpLoggerConfig; start: number; isWithheld: boolean }

const elapsed = ({ start }: Exchange) => Math.round(performance.now() - start)

function logRequest({ url, config, isWithheld }: Exchange, init: RequestInit = {}): void {
  const method = (init.method ?? 'GET').toUpperCase()
  const size = `(${describeSize(init.body)} body)`
  if (config.level === 'basic') return AppLogger.log(`--> ${method} ${url} ${size}`)

  AppLogger.log(`--> ${method} ${url}`)
  logHeaders(init.headers, config)
  if (config.level !== 'body' || !init.body) return AppLogger.log(`--> END ${method}`)

  const text = textOf(init.body)
  // Blobs and binary buffers have no text here and are skipped, as are withheld bodies. The
  // closing line still gives the size.
  if (text !== undefined && !isWithheld) logBody(text)
  AppLogger.log(`--> END ${method} ${size}`)
}

async function logResponse(exchange: Exchange, response: Response): Promise<Response> {
  const { url, config, isWithheld } = exchange
  const { status, headers } = response
  // Taken before the body is read, so that the first and the last line of a response show the same
  // time, without the time spent on the body.
  const time = `${elapsed(exchange)}ms`
  if (config.level === 'basic') {
    const length = headers.get('content-length')
    const size = length ? `${length}-byte` : 'unknown-length'
    const statusText = response.statusText || (statusTexts[status] ?? '')
    AppLogger.log(`<-- ${status} ${statusText} ${url} (${time}, ${size} body)`)
    return response
  }

  AppLogger.log(`<-- ${status} ${url} (${time})`)
  logHeaders(headers, config)
  if (config.level !== 'body') {
    AppLogger.log('<-- END HTTP')
    return response
  }
  try {
    const text = await response.text()
    if (text && !isWithheld) logBody(text)
    AppLogger.log(`<-- END HTTP (${time}, ${text.length}-byte body)`)
    // The body has just been consumed by `text()`. Returning the original response here would
    // leave the caller with nothing to read.
    return withBody(response, text)
  } catch {
    AppLogger.log(`<-- END HTTP (${time}, unreadable body)`)
    return response
  }
}

function logHeaders(headers: RequestInit['headers'], { redactHeaders }: HttpLoggerConfig): void {
  // Header names are case-insensitive, so both sides are compared in lower case: "Cookie" is
  // masked whichever way it is written.
  const redacted = redactHeaders.map((name) => name.toLowerCase())
  for (const [name, value] of headerEntries(headers)) {
    AppLogger.log(`${name}: ${redacted.includes(name.toLowerCase()) ? mask : value}`)
  }
}

function logBody(text: string): void {
  AppLogger.log('')
  AppLogger.log(maskSecrets(text))
}

function textOf(body: RequestInit['body']): string | undefined {
  // An empty string is returned as text. Undefined means that the body has no text form here.
  if (typeof body === 'string') return body
  return body instanceof URLSearchParams ? body.toString() : undefined
}

function describeSize(body: RequestInit['body']): string {
  if (!body) return '0-byte'
  const text = textOf(body)
  if (text !== undefined) return `${text.length}-byte`
  if (body instanceof Blob) return `${body.size}-byte`
  if (body instanceof ArrayBuffer || ArrayBuffer.isView(body)) return `${body.byteLength}-byte`
  return 'unknown-length'
}

// For responses without a status text.
const statusTexts: Record<number, string> = {
  200: 'OK',
  201: 'Created',
  204: 'No Content',
  301: 'Moved Permanently',
  302: 'Found',
  304: 'Not Modified',
  400: 'Bad Request',
  401: 'Unauthorized',
  403: 'Forbidden',
  404: 'Not Found',
  405: 'Method Not Allowed',
  409: 'Conflict',
  422: 'Unprocessable Entity',
  429: 'Too Many Requests',
  500: 'Internal Server Error',
  502: 'Bad Gateway',
  503: 'Service Unavailable',
}
