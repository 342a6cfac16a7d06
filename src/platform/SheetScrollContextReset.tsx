import type { ScrollContextReset } from './SheetScrollContextReset.types'

/** The phone's modal cuts these ties itself. */
export const SheetScrollContextReset: ScrollContextReset = ({ children }) => children
