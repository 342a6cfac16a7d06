import { settings } from '@/platform/settings'
import { getSafePath } from './getSafeUrlMetadata'

const mainAddress = new URL(settings.tillbook)

/** A request's label in logs and analytics: its path, prefixed with the host unless that is Tillbook's own. */
export function normalizeRequestRoute(input: unknown): string {
  const address = addressOf(input)
  if (!address) return '<unknown>'
  try {
    const url = new URL(address, mainAddress)
    const path = getSafePath(url)
    if (url.hostname === mainAddress.hostname) return path
    return `${url.hostname || url.protocol}${path}`
  } catch {
    return '<unknown>'
  }
}

function addressOf(input: unknown): string {
  if (typeof input === 'string') return input
  if (input instanceof URL) return input.href
  if (typeof input === 'object' && input !== null && 'url' in input && typeof input.url === 'string') {
    return input.url
  }
  return ''
}
