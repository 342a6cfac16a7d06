/** By lower-case currency, in minor units. A missing currency or bound means no limit. */
export type MinMaxAmountByCurrency = Readonly<Record<string, { min?: number; max?: number }>>

/** For money that arrives at an account's address. */
export const RC_MIN_MAX_AMOUNT_BY_CURRENCY: MinMaxAmountByCurrency = {
  usd: { max: 50_000_000_000 },
  gbp: { max: 50_000_000_000 },
  eur: { max: 50_000_000_000 },
}
