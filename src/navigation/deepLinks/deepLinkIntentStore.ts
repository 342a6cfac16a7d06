import type { ParsedDeepLink } from './ParsedDeepLink'

type DeepLinkReceived = { type: 'DEEP_LINK_RECEIVED'; link: ParsedDeepLink }
type Listener = (action: DeepLinkReceived) => void

let keptLink: ParsedDeepLink | null = null
let listener: Listener | null = null

/** Keeps the latest link until it is handled, so that a link that launched the app waits until the app is ready. */
export function dispatch(action: DeepLinkReceived): void {
  keptLink = action.link
  listener?.(action)
}

export function setEventListener(next: Listener): () => void {
  listener = next
  return () => {
    if (listener === next) listener = null
  }
}

export const getPersistedIntent = (): ParsedDeepLink | null => keptLink

export function clearPersistedIntent(): void {
  keptLink = null
}
