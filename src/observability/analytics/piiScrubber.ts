import type { Parameters } from '../sinks'
import { defaultAllowList } from './defaultAllowList'
import { defaultQueryParamsAllowList } from './defaultQueryParamsAllowList'

/** Returns "?a=1&b=2", or an empty string if there are no parameters. */
export function toQueryString(parameters: Readonly<Record<string, string>>): string {
  const text = new URLSearchParams(parameters).toString()
  return text && `?${text}`
}

type ScrubberOptions = {
  /** Per parameter: true to send the value as is, false for a URL that must be scrubbed first. */
  allowed?: Readonly<Record<string, boolean>>
  allowedQuery?: Readonly<Record<string, boolean>>
  maxPageLength?: number
}

const isListed = (list: Readonly<Record<string, boolean>>, name: string) => Object.hasOwn(list, name)

/** Keeps only allow-listed parameters, so that no personal data leaves the device. */
export function piiScrubber(parameters: Parameters, options: ScrubberOptions = {}): Parameters {
  const { allowed = defaultAllowList, allowedQuery = defaultQueryParamsAllowList, maxPageLength } = options
  const kept = Object.entries(parameters).filter(([name]) => isListed(allowed, name))
  return Object.fromEntries(
    kept.map(([name, value]) => [
      name,
      allowed[name] ? value : cleanAddress(String(value), allowedQuery).slice(0, maxPageLength),
    ]),
  )
}

function cleanAddress(address: string, allowedQuery: Readonly<Record<string, boolean>>): string {
  const [path = '', query = ''] = (address.split('#')[0] ?? '').split('?')
  const kept = [...new URLSearchParams(query)].filter(([name]) => isListed(allowedQuery, name))
  return path + toQueryString(Object.fromEntries(kept))
}
