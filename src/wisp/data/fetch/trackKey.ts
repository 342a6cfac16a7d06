import { canonicalStringify } from '@apollo/client/utilities'
import { withoutQuery } from '../report/describeOperation'
import type { FetchOptions } from './fetchTypes'

export const trackName = (url: string) => `Fetch: ${withoutQuery(url)}`

/** A request's track key: method, URL, headers and body if the page enables serialization, otherwise just the URL. */
export function trackKey(url: string, { method, headers, body }: FetchOptions): string {
  if (!isSerializationOn()) return `Fetch: ${url}`
  return `fetch::${canonicalStringify({ method, url, headers, body })}`
}

function isSerializationOn(): boolean {
  try {
    const flags = globalThis.document?.getElementById('rootFlags')?.getAttribute('content')
    return (
      (JSON.parse(flags ?? '{}') as Record<string, unknown>).performance_monitor_key_serialization === true
    )
  } catch {
    return false
  }
}
