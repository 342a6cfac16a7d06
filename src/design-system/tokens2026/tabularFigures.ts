import type { TextStyle } from 'react-native'

/** For every amount, date and count that stands in a column or changes in place. */
export const tabularFigures: TextStyle = { fontVariant: ['tabular-nums'] }
