/** What analytics may know of an address: not its query, fragment or credentials. */
export function reduceUrl(url: string): string {
  if (!URL.canParse(url)) return url.split(/[?#]/)[0] ?? ''
  const { protocol, host, pathname } = new URL(url)
  return `${protocol}//${host}${pathname}`
}

/** Addresses come from servers and links. In a browser, one of these would run with the app's own rights. */
export function refuseScript(url: string): void {
  // Browsers skip blanks and control characters in front of a scheme and inside it.
  // oxlint-disable-next-line no-control-regex -- they are what has to go
  const scheme = url.replace(/[\u0000-\u0020]/g, '').split(':')[0]
  if (['javascript', 'data', 'vbscript'].includes(scheme?.toLowerCase() ?? '')) {
    throw new Error(`An address with the scheme "${scheme}" is never opened`)
  }
}

const hasProtocol = (url: string, protocols: readonly string[]) =>
  URL.canParse(url) && protocols.includes(new URL(url).protocol)

export const isWebUrl = (url: string): boolean => hasProtocol(url, ['https:', 'http:'])

/** Whether an address that a page or a stranger wrote may be handed to the phone: other schemes can drive any app. */
export const isOpenableUrl = (url: string): boolean => isWebUrl(url) || hasProtocol(url, ['mailto:', 'tel:'])
