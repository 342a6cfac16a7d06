// A browser promises no idle moment: one that keeps drawing may never find any. Its transitions run apart from the page's
// code, so there is nothing to wait for but the end of the current call.

export const runAfterAndroidInteractions = (callback: () => void): void => void setTimeout(callback)

export const afterAndroidInteractions = () => new Promise<void>((resolve) => setTimeout(resolve))

/** The result calls it off. */
export function runAfterInteractions(callback: () => void): () => void {
  const timer = setTimeout(callback)
  return () => clearTimeout(timer)
}
