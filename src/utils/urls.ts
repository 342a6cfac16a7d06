/** A URL without its query, fragment and credentials, safe for analytics. */
export function reduceUrl(url: string): string {
  if (!URL.canParse(url)) return url.split(/[?#]/)[0] ?? ''
  const { protocol, host, pathname } = new URL(url)
  // Its path names the account for which the authenticator gives codes.
  if (protocol === 'otpauth:') return protocol
  return `${protocol}//${host}${pathname}`
}

/** Throws for script URLs. URLs come from servers and links, and in a browser these would run as the app's own code. */
export function refuseScript(url: string): void {
  // Browsers ignore whitespace and control characters before and inside a scheme.
  // oxlint-disable-next-line no-control-regex -- they are what has to go
  const scheme = url.replace(/[\u0000-\u0020]/g, '').split(':')[0]
  if (['javascript', 'data', 'vbscript'].includes(scheme?.toLowerCase() ?? '')) {
    throw new Error(`An address with the scheme "${scheme}" is never opened`)
  }
}

const hasProtocol = (url: string, protocols: readonly string[]) =>
  URL.canParse(url) && protocols.includes(new URL(url).protocol)

export const isWebUrl = (url: string): boolean => hasProtocol(url, ['https:', 'http:'])

/** Whether an untrusted URL may be passed to the OS. Other schemes could trigger actions in any installed app. */
export const isOpenableUrl = (url: string): boolean => isWebUrl(url) || hasProtocol(url, ['mailto:', 'tel:'])
