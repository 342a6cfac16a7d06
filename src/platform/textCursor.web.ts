import type { ReadTextCursor } from './textCursor.types'

/** In a browser the selection event comes after the change event, so the position is read from the input. */
export const readTextCursor: ReadTextCursor = ({ target }, lastReported) =>
  target instanceof HTMLInputElement ? (target.selectionStart ?? lastReported) : lastReported
