import { settings } from '@/platform/settings'

/** The only origins that receive credentials. Plain HTTP is allowed only in development or on localhost. */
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
