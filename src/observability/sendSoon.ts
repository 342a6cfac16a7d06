/** Resolves to undefined if the request failed; never rejects. */
export type ObservabilityFetch = (url: string, options?: RequestInit) => Promise<Response | undefined>

const batchDelay = 1000

let request: ObservabilityFetch | undefined
const waiting = new Map<string, unknown[]>()
let timer: ReturnType<typeof setTimeout> | undefined

/** Sets the fetch used for sending. Items recorded earlier stay queued until this is called. */
export function setObservabilityFetch(next: ObservabilityFetch): void {
  request = next
  if (waiting.size > 0) schedule()
}

/** Batches the item with others for the same URL and sends them within a second. */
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
