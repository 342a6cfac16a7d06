import type { ReadTextCursor } from './textCursor.types'

/** A phone reports the cursor before the text. */
export const readTextCursor: ReadTextCursor = (_event, lastReported) => lastReported
