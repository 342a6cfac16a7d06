import type { ReadTextCursor } from './textCursor.types'

/** A browser reports the cursor after the text, so it is read from the input itself. */
export const readTextCursor: ReadTextCursor = ({ target }, lastReported) =>
  target instanceof HTMLInputElement ? (target.selectionStart ?? lastReported) : lastReported
