// A browser that keeps rendering may never become idle. Its transitions run independently of the page's JavaScript, so
// deferring to the next task is enough.

export const runAfterAndroidInteractions = (callback: () => void): void => void setTimeout(callback)

export const afterAndroidInteractions = () => new Promise<void>((resolve) => setTimeout(resolve))

/** Returns a function that cancels the callback. */
export function runAfterInteractions(callback: () => void): () => void {
  const timer = setTimeout(callback)
  return () => clearTimeout(timer)
}
