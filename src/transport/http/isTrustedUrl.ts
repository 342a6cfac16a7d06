import { settings } from '@/platform/settings'

/** The only servers that may learn who is signed in. Without encryption a developer's own backend at most. */
const trustedOrigins = new Set(
  [settings.tillbook, settings.api, settings.files]
    .map((address) => new URL(address))
    .filter(({ protocol, hostname }) => protocol === 'https:' || __DEV__ || hostname === 'localhost')
    .map(({ origin }) => origin),
)

export function isTrustedUrl(address: string): boolean {
  try {
    return trustedOrigins.has(new URL(address).origin)
  } catch {
    return false
  }
}
