import type { TextInputChangeEvent } from 'react-native'

/** Where the cursor stands in the text that an input's change event reports, given what the input last said of it. */
export type ReadTextCursor = (event: TextInputChangeEvent, lastReported: number) => number
