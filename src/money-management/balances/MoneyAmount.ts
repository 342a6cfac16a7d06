import { isFiniteNumber } from '@wisp/intl'

/** Whole minor units of a currency, which is a lower-case code: "usd", "usdc". May be negative; NaN when unknown. */
export type MoneyAmount = { value: number; currency: string }

/** An account's displayed balance in one currency. */
export type DisplayBalance = MoneyAmount & {
  /** The pending inbound amount; undefined when there is none. */
  incoming?: number
}

/** Returns NaN when any amount is unknown. A plain `+` would treat null as 0 and concatenate strings. */
export const sumAmounts = (amounts: readonly (number | null | undefined)[]): number =>
  amounts.reduce<number>((total, amount) => total + (isFiniteNumber(amount) ? amount : NaN), 0)
