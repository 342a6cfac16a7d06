import type { WatchIncomingLinks } from './incomingLinks.types'

declare global {
  // Hands a URL to the running app, as the system would. `links.open`, tests and the console call it.
  var tillbookOpenLink: ((url: string) => void) | undefined
}

/** Loading the page with `?link=…` plays a launch by that link. */
export const watchIncomingLinks: WatchIncomingLinks = (handle) => {
  globalThis.tillbookOpenLink = (path) => {
    const route = handle({ path, initial: false })
    if (route) location.assign(route)
  }
  const path = new URLSearchParams(location.search).get('link')
  if (path !== null) history.replaceState(null, '', handle({ path, initial: true }) || '/')
}
