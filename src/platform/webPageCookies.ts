import type { WebPageCookie } from './webPage.types'

const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`)

/** The host whose pages may have the cookies. */
export function cookieHost(url: string, cookieDomain = new URL(url).hostname): string {
  return cookieDomain.replace(/^\./, '')
}

/** The cookie header for the first request; undefined for a page outside the cookies' domain. */
export function cookieHeader(url: string, domain: string, cookies: readonly WebPageCookie[]) {
  if (cookies.length === 0 || !isWithin(new URL(url).hostname, domain)) return undefined
  return { Cookie: cookies.map(({ name, value }) => `${name}=${value}`).join('; ') }
}

/** The reverse of `cookieHeader`. */
export function parseCookieHeader(header: string): WebPageCookie[] {
  return header.split('; ').flatMap((cookie) => {
    const end = cookie.indexOf('=')
    return end > 0 ? [{ name: cookie.slice(0, end), value: cookie.slice(end + 1) }] : []
  })
}

/**
 * A script that sets the cookies for all later requests. It runs in every page that the view navigates to, so it checks
 * the host first, and calls no function that an untrusted page could have replaced.
 */
export function cookieScript(domain: string, cookies: readonly WebPageCookie[]): string {
  const writes = cookies.map(({ name, value }) => {
    const text = JSON.stringify(`${name}=${value}; path=/`)
    // A web view rejects such a name without "secure", and accepts "secure" from http://localhost.
    const needsSecure = /^__(Host|Secure)-/.test(name)
    return `document.cookie = ${text} + ${needsSecure ? "'; secure'" : 'secure'}`
  })
  return `(function () {
    var host = location.hostname, domain = ${JSON.stringify(domain)}
    var start = host.length - domain.length
    for (var i = 0; i < domain.length; i++) if (host[start + i] !== domain[i]) return
    if (start > 0 && host[start - 1] !== '.') return
    var secure = location.protocol === 'https:' ? '; secure' : ''
    ${writes.join('\n    ')}
  })(); true`
}
