import { tunnelDomain, webDomain } from '@/platform/buildSettings'
import { settings } from '@/platform/settings'

const ownPages = new URL(settings.pages)
/** Only a local build serves its pages from localhost, over plain HTTP. */
const isOnThisMachine = ownPages.hostname === 'localhost'

/** The domain that receives the session's cookies, including its subdomains. */
export const webViewDomain = isOnThisMachine ? ownPages.hostname : webDomain

/** Whether a page may be shown inside the app, with the session's cookies. */
export function isTrustedWebViewUrl(url: string): boolean {
  // `https://ours\@evil.com` is our host for the parser below, but evil.com for an iPhone's web view.
  if (url.includes('\\')) return false
  try {
    const { protocol, hostname, origin, username, password } = new URL(url)
    if (username || password) return false
    if (isOnThisMachine && origin === ownPages.origin) return true
    const host = hostname.toLowerCase()
    const isBelow = (domain: string | undefined) => Boolean(domain) && host.endsWith(`.${domain}`)
    const isOurs = host === webDomain || isBelow(webDomain) || isBelow(tunnelDomain)
    return protocol === 'https:' && isOurs
  } catch {
    return false
  }
}
