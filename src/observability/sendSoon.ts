/** Resolves to nothing when the request failed; never rejects. */
export type ObservabilityFetch = (url: string, options?: RequestInit) => Promise<Response | undefined>

const batchDelay = 1000

let request: ObservabilityFetch | undefined
const waiting = new Map<string, unknown[]>()
let timer: ReturnType<typeof setTimeout> | undefined

/** The app hands in how its requests leave. What was recorded before waits for it. */
export function setObservabilityFetch(next: ObservabilityFetch): void {
  request = next
  if (waiting.size > 0) schedule()
}

/** Sends an item with all others that come for the same address within a second. */
export function sendSoon(url: string, item: unknown): void {
  const items = waiting.get(url)
  if (items) items.push(item)
  else waiting.set(url, [item])
  if (request) schedule()
}

function schedule(): void {
  timer ??= setTimeout(flush, batchDelay)
}

function flush(): void {
  timer = undefined
  const batches = [...waiting]
  waiting.clear()
  for (const [url, items] of batches) {
    void request?.(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(items),
    })
  }
}
