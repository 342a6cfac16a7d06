import type { ReadTextCursor } from './textCursor.types'

/** On a phone the selection event comes before the change event, so the last reported position is current. */
export const readTextCursor: ReadTextCursor = (_event, lastReported) => lastReported
