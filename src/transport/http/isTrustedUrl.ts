import { settings } from '@/platform/settings'

/** The only origins that receive credentials. Plain HTTP is allowed only in development or on localhost. */
const trustedOrigins = [settings.tillbook, settings.api, settings.files]
  .map((address) => new URL(address))
  .filter(({ protocol, hostname }) => protocol === 'https:' || __DEV__ || hostname === 'localhost')
  .map(({ origin }) => origin)

export function isTrustedUrl(address: string): boolean {
  // Spares nearly every request the parser, which is slow on a phone. Without the slash, `origin.evil.com` would pass.
  if (trustedOrigins.some((origin) => address.startsWith(`${origin}/`))) return true
  // `https://ours\@evil.com` is our host for the parser below, but evil.com for an iPhone's requests.
  if (address.includes('\\')) return false
  try {
    return trustedOrigins.includes(new URL(address).origin)
  } catch {
    return false
  }
}
