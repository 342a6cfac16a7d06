/*
 * Reads the cursor from the DOM input. `selectionStart` is null for input types such as email, and
 * then the end of the text counts.
 */
import type { ReadTextCursor } from './textCursor.types'

export const readTextCursor: ReadTextCursor = ({ target, nativeEvent }) =>
  (target instanceof HTMLInputElement ? target.selectionStart : null) ?? nativeEvent.text.length
