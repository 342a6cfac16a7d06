import type { ReadTextCursor } from './textCursor.types'

/** A phone puts the position into the change event. Its own selection event comes only after that. */
export const readTextCursor: ReadTextCursor = ({ nativeEvent }) => {
  // The types of React Native leave it out.
  const { text, selection } = nativeEvent as typeof nativeEvent & { selection?: { start: number } }
  return selection?.start ?? text.length
}
