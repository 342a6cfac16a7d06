import type { TextStyle } from 'react-native'

/** For every amount, date and count that is aligned in a column or updates in place. */
export const tabularFigures: TextStyle = { fontVariant: ['tabular-nums'] }
