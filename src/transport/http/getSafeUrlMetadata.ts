export type UrlMetadata = { scheme: string; host: string; path: string }

const identifier = ':id'
const redacted = '<redacted>'
const unknown: UrlMetadata = { scheme: 'unknown', host: 'unknown', path: 'unknown' }

// Secret, publishable and restricted API keys, then the kinds of objects.
const prefixes = 'sk|pk|rk|acct|cus|pi|seti|sess|tok|pm|ch|re|src|sub|in|cs|pyr|tr|txn'

const identifierForms = [
  /^\d+$/,
  /^[\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12}$/i,
  /^[a-z]{2,}_(?=.*\d)[A-Za-z\d]+$/,
  new RegExp(`^(${prefixes})_\\w+$`),
]

/** The parts of a URL that are safe to log: nothing that identifies a user or an object, and no secrets. */
export function getSafeUrlMetadata(address: unknown): UrlMetadata {
  if (typeof address !== 'string' || !address) return unknown
  try {
    const url = new URL(address)
    return { scheme: url.protocol.slice(0, -1), host: url.host || 'unknown', path: getSafePath(url) }
  } catch {
    return unknown
  }
}

export function getSafePath(url: URL): string {
  if (url.protocol === 'otpauth:' || !url.host) return redacted
  // A push token has no form by which it could be recognised.
  const path = url.pathname.replace(/(\/user_devices\/)[^/]+/, `$1${identifier}`)
  return path.split('/').map(toSafeSegment).join('/') || '/'
}

function toSafeSegment(segment: string): string {
  try {
    const decoded = decodeURIComponent(segment)
    const isPlain = /^[\w.-]*$/.test(decoded) && !identifierForms.some((form) => form.test(decoded))
    return isPlain ? segment : identifier
  } catch {
    return identifier
  }
}
