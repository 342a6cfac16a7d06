type Handler = (url: string) => void

// A stack: the challenge that opened last is the visible one.
const handlers: { handle: Handler }[] = []

/** Registers an open challenge to receive verification e-mail links. Returns a function that unregisters it. */
export function registerAcfEmailLinkHandler(handle: Handler): () => void {
  const entry = { handle }
  handlers.push(entry)
  return () => {
    const index = handlers.indexOf(entry)
    if (index >= 0) handlers.splice(index, 1)
  }
}

/** False when no challenge is open that could use the link. */
export function forwardAcfEmailLink(url: string): boolean {
  const latest = handlers.at(-1)
  latest?.handle(url)
  return latest !== undefined
}
