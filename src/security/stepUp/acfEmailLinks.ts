type Handler = (url: string) => void

// The challenge that opened last is the one a person sees.
const handlers: { handle: Handler }[] = []

/** For an open challenge: gets the links of its verification e-mails. Returns what ends that. */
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
