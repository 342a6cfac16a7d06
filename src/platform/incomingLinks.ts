import type { WatchIncomingLinks } from './incomingLinks.types'

/** On a phone the router calls the handler itself: see `app/+native-intent.ts`. */
export const watchIncomingLinks: WatchIncomingLinks = () => undefined
