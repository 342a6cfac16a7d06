import type { ScrollContextReset } from './SheetScrollContextReset.types'

/** Not needed on a phone, where `Modal` resets the list context itself. */
export const SheetScrollContextReset: ScrollContextReset = ({ children }) => children
