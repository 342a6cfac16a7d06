/** A timer that keeps no process from ending: in Node a waiting one would. Returns what stops it. */
export function setQuietTimeout(callback: () => void, delay: number): () => void {
  const timer: unknown = setTimeout(callback, delay)
  ;(timer as { unref?: () => void }).unref?.()
  return () => clearTimeout(timer as number)
}
