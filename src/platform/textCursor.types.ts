import type { TextInputChangeEvent } from 'react-native'

/** Returns the cursor position for an input's change event, given the position that the input last reported. */
export type ReadTextCursor = (event: TextInputChangeEvent, lastReported: number) => number
