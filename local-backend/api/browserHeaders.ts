/**
 * A page may neither set nor read some headers that a phone can. The app's browser build sends and expects them
 * under these names instead, and the backend translates, so that everything behind this line sees a phone.
 */
export const browserHeaders = {
  cookie: 'x-browser-cookie',
  'user-agent': 'x-browser-user-agent',
  'set-cookie': 'x-browser-set-cookie',
} as const

export function phoneHeaders(headers: Headers): Headers {
  const result = new Headers(headers)
  for (const name of ['cookie', 'user-agent'] as const) {
    const carried = headers.get(browserHeaders[name])
    if (carried === null) result.delete(name)
    else result.set(name, carried)
    result.delete(browserHeaders[name])
  }
  return result
}
