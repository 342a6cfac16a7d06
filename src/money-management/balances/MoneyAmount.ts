/** Whole minor units of a currency, which is a lower-case code: "usd", "usdc". May be negative. */
export type MoneyAmount = { value: number; currency: string }

/** What an account shows of one currency. */
export type DisplayBalance = MoneyAmount & {
  /** On its way in; absent when nothing is. */
  incoming?: number
}
