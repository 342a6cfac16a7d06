import { canonicalStringify } from '@apollo/client/utilities'
import { withoutQuery } from '../report/describeOperation'
import type { FetchOptions } from './fetchTypes'

export const trackName = (url: string) => `Fetch: ${withoutQuery(url)}`

/** Tells equal requests from different ones where the page asks for it, else goes by the address alone. */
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
