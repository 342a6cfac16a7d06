/** A `setTimeout` that does not keep a Node process alive. Returns a cancel function. */
export function setQuietTimeout(callback: () => void, delay: number): () => void {
  const timer: unknown = setTimeout(callback, delay)
  ;(timer as { unref?: () => void }).unref?.()
  return () => clearTimeout(timer as number)
}
