import { isFiniteNumber } from '@wisp/intl'

/** Whole minor units of a currency, which is a lower-case code: "usd", "usdc". May be negative; NaN when unknown. */
export type MoneyAmount = { value: number; currency: string }

/** What an account shows of one currency. */
export type DisplayBalance = MoneyAmount & {
  /** On its way in; absent when nothing is. */
  incoming?: number
}

/** NaN when any part is unknown. A plain `+` would count null as 0 and append a text. */
export const sumAmounts = (amounts: readonly (number | null | undefined)[]): number =>
  amounts.reduce<number>((total, amount) => total + (isFiniteNumber(amount) ? amount : NaN), 0)
