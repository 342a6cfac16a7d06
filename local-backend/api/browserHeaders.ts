/**
 * A page may neither set nor read some headers that a phone can. The app's browser build sends and expects them
 * under these names instead, and the backend translates, so that handlers always see a phone's headers.
 */
export const browserHeaders = {
  cookie: 'x-browser-cookie',
  'user-agent': 'x-browser-user-agent',
  'set-cookie': 'x-browser-set-cookie',
} as const

export function phoneHeaders(headers: Headers): Headers {
  const result = new Headers(headers)
  // Only a browser sends this header. Its own cookies belong to the web pages on the same host, not to the app.
  const isBrowser = headers.has('sec-fetch-site')
  for (const name of ['cookie', 'user-agent'] as const) {
    const carried = headers.get(browserHeaders[name])
    if (carried !== null) result.set(name, carried)
    else if (isBrowser) result.delete(name)
    result.delete(browserHeaders[name])
  }
  return result
}
