/** In minor units. Without a bound there is no limit. */
export type MinMaxAmount = { readonly min?: number; readonly max?: number }

/** By lower-case currency. A missing currency has no known limits, an empty record none at all. */
export type MinMaxAmountByCurrency = Readonly<Record<string, MinMaxAmount>>

export const STABLECOIN_PAYOUT_CURRENCIES: readonly string[] = ['usdc', 'ousd']

/** Case-insensitive. */
export const isStablecoinPayoutCurrency = (currency: string): boolean =>
  STABLECOIN_PAYOUT_CURRENCIES.includes(currency.toLowerCase())

const stablecoins = (limits: MinMaxAmount) => ({ usdc: limits, ousd: limits })

/** For money pulled in from a bank account, by the merchant's tier. */
export const IBT_MIN_MAX_AMOUNT_BY_CURRENCY = {
  TIER_1: { usd: { min: 100, max: 1_000_000_000 }, gbp: {} },
  TIER_2: { usd: { min: 100, max: 100_000_000 }, gbp: {} },
  TIER_3: { usd: { min: 100, max: 30_000_000 }, gbp: {} },
  DEFAULT: { usd: { min: 100, max: 5_000_000 }, gbp: {} },
} satisfies Record<string, MinMaxAmountByCurrency>

export type OutboundRoute =
  | 'DOMESTIC'
  | 'CROSS_BORDER'
  | 'PAYOUT_LINK'
  | 'CRYPTO_PAYOUT'
  | 'ZORVAK_NETWORK'
  | 'ZORVAK_NETWORK_CROSS_BORDER'

const networkTransfer: MinMaxAmountByCurrency = {
  usd: { min: 100, max: 5_000_000 },
  gbp: { min: 100, max: 5_000_000 },
  eur: { min: 100, max: 5_000_000 },
  ...stablecoins({ min: 1_000_000, max: 50_000_000_000 }),
}

/** For money that is sent out, to others or to the merchant's own accounts. */
export const OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY: Readonly<Record<OutboundRoute, MinMaxAmountByCurrency>> = {
  DOMESTIC: {
    usd: { min: 50, max: 99_999_999 },
    gbp: { min: 1, max: 99_999_999 },
    eur: { min: 50, max: 99_999_999 },
    aud: { min: 1, max: 99_999_999 },
    ...stablecoins({ min: 1_000_000, max: 100_000_000_000 }),
  },
  CROSS_BORDER: {
    usd: { min: 50, max: 99_999_999 },
    gbp: { min: 30, max: 99_999_999 },
    eur: { min: 50, max: 99_999_999 },
    aud: { min: 1, max: 99_999_999 },
    ...stablecoins({ min: 1_000_000, max: 100_000_000_000 }),
  },
  PAYOUT_LINK: {
    usd: { min: 50, max: 999_900 },
    gbp: { min: 40, max: 999_900 },
    eur: { min: 50, max: 999_900 },
    ...stablecoins({ min: 1_000_000, max: 9_999_000_000 }),
  },
  CRYPTO_PAYOUT: { usd: { min: 100, max: 200_000_000 } },
  ZORVAK_NETWORK: networkTransfer,
  ZORVAK_NETWORK_CROSS_BORDER: networkTransfer,
}

/** Replaces the maximum for merchants with increased wire limits. */
export const INCREASED_OBP_OBT_LIMIT_USD = 4_999_999_999

/** For payouts from a stablecoin balance, by the country of the recipient's bank account. */
export const OBP_CRYPTO_MIN_MAX_AMOUNT_BY_COUNTRY: Readonly<Record<string, MinMaxAmountByCurrency>> & {
  readonly DEFAULT: MinMaxAmountByCurrency
} = {
  GB: stablecoins({ min: 3_000_000, max: 100_000_000_000 }),
  MX: stablecoins({ min: 2_000_000, max: 100_000_000_000 }),
  SV: stablecoins({ min: 30_000_000, max: 100_000_000_000 }),
  ZA: stablecoins({ min: 3_000_000, max: 27_000_000_000 }),
  NG: stablecoins({ min: 3_000_000, max: 20_000_000_000 }),
  KE: stablecoins({ min: 3_000_000, max: 7_700_000_000 }),
  DEFAULT: stablecoins({ min: 1_000_000, max: 100_000_000_000 }),
}

type LimitsByCountry = Readonly<Record<string, MinMaxAmountByCurrency | null>>

const withoutDestinationLimits: LimitsByCountry = { ZA: null, NG: null, KE: null }

/** By source stablecoin and recipient country: replaces the limits in the recipient's currency; null lifts them. */
export const CRYPTO_OFFRAMP_DEST_LIMIT_OVERRIDES: Readonly<Record<string, LimitsByCountry>> = {
  usdc: withoutDestinationLimits,
  ousd: withoutDestinationLimits,
}

/** For money that arrives at an account's address. */
export const RC_MIN_MAX_AMOUNT_BY_CURRENCY: MinMaxAmountByCurrency = {
  usd: { max: 50_000_000_000 },
  gbp: { max: 50_000_000_000 },
  eur: { max: 50_000_000_000 },
}

/** For transfers between the merchant's own balances. */
export const BALANCE_TRANSFER_MIN_MAX_AMOUNT_BY_CURRENCY: MinMaxAmountByCurrency = {
  usd: { min: 1, max: 9_999_999_999 },
  gbp: { min: 1, max: 9_999_999_999 },
  eur: { min: 1, max: 9_999_999_999 },
}

/** For payouts from the payments balance. */
export const V1_PAYOUT_MIN_MAX_AMOUNT_BY_CURRENCY: MinMaxAmountByCurrency = {
  usd: { min: 1, max: 9_999_999_999 },
  gbp: { min: 100, max: 9_999_999_999 },
  eur: { min: 100, max: 9_999_999_999 },
}
