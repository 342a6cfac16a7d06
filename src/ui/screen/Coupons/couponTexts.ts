import { UNKNOWN_VALUE } from '@wisp/intl'

/** A coupon's percentage as it was entered: 12.5 reads "12.5%" in every locale. `intl.formatPercent` takes a ratio. */
export const formatPercent = (percent: number): string =>
  Number.isFinite(percent) ? `${percent}%` : UNKNOWN_VALUE
