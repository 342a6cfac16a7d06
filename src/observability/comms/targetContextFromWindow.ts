export type ReceivedMessage = { data: unknown; origin: string }

/** Where a messenger posts to and listens. */
export type TargetContext = {
  post: (message: unknown, origin: string) => void
  /** Returns what stops the listening. */
  listen: (onMessage: (message: ReceivedMessage) => void) => () => void
}

/** A page that talks to itself: a developer tool's script in the same page hears and answers. */
export function targetContextFromWindow(target: Window): TargetContext {
  return {
    post: (message, origin) => target.postMessage(message, origin),
    listen(onMessage) {
      const onEvent = ({ source, data, origin }: MessageEvent) => {
        // Frames inside the page can post to it too.
        if (source === target) onMessage({ data, origin })
      }
      target.addEventListener('message', onEvent)
      return () => target.removeEventListener('message', onEvent)
    },
  }
}
