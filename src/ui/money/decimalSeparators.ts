export type DecimalSeparator = '.' | ','

/** The one that groups digits where the given one separates decimals. */
export const otherSeparator = (separator: string | undefined): DecimalSeparator =>
  separator === '.' ? ',' : '.'
