/** Takes a URL that the system opens the app with, and returns the route to open, if any. */
export type IncomingLinkHandler = (link: { path: string; initial: boolean }) => string | null

/** Call before the router starts. */
export type WatchIncomingLinks = (handle: IncomingLinkHandler) => void
