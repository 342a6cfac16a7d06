import { createStore } from '@/storage/createStore'

type Handler = (url: string) => void

// A stack: the challenge that opened last is the visible one.
const handlers = createStore<readonly { handle: Handler }[]>([])

/** Registers an open challenge to receive verification e-mail links. Returns a function that unregisters it. */
export function registerAcfEmailLinkHandler(handle: Handler): () => void {
  const entry = { handle }
  handlers.set([...handlers.getState(), entry])
  return () => handlers.set(handlers.getState().filter((other) => other !== entry))
}

/** False when no challenge is open that could use the link. */
export function forwardAcfEmailLink(url: string): boolean {
  const latest = handlers.getState().at(-1)
  latest?.handle(url)
  return latest !== undefined
}

export const useIsAcfChallengeOpen = (): boolean => handlers.useSelector((open) => open.length > 0)
