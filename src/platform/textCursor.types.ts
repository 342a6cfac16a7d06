import type { TextInputChangeEvent } from 'react-native'

/** Returns the cursor's position after the edit that an input's change event reports. */
export type ReadTextCursor = (event: TextInputChangeEvent) => number
