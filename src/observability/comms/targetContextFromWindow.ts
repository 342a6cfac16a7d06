export type ReceivedMessage = { data: unknown; origin: string }

/** The transport that a messenger posts to and listens on. */
export type TargetContext = {
  post: (message: unknown, origin: string) => void
  /** Returns an unsubscribe function. */
  listen: (onMessage: (message: ReceivedMessage) => void) => () => void
}

/** Posts to and listens on the same window, where the developer tool's content script also runs. */
export function targetContextFromWindow(target: Window): TargetContext {
  return {
    post: (message, origin) => target.postMessage(message, origin),
    listen(onMessage) {
      const onEvent = ({ source, data, origin }: MessageEvent) => {
        // Ignore messages from iframes, which can post to this window too.
        if (source === target) onMessage({ data, origin })
      }
      target.addEventListener('message', onEvent)
      return () => target.removeEventListener('message', onEvent)
    },
  }
}
