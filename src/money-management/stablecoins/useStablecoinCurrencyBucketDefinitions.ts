/*
 * Groups stablecoins by the fiat currency they follow, behind a flag. Both results are module
 * constants, so their references stay the same between renders.
 */
import type { BucketDefinition } from '../balances/bucketCurrencyBalances'
import { useFlag } from '../core/flags'
import { STABLECOIN_TO_FIAT_CURRENCY } from './stablecoins'

/**
 * Gives "stablecoin-usd" with ousd and usdc, and "stablecoin-eur" with eurc.
 */
const buckets: readonly BucketDefinition[] = [...new Set(Object.values(STABLECOIN_TO_FIAT_CURRENCY))].map(
  (fiat) => ({
    bucketId: `stablecoin-${fiat}`,
    displayCurrency: fiat,
    currencies: Object.entries(STABLECOIN_TO_FIAT_CURRENCY)
      .filter(([, followed]) => followed === fiat)
      .map(([stablecoin]) => stablecoin.toLowerCase()),
  }),
)
const none: readonly BucketDefinition[] = []

/** Which stablecoins are shown as one balance. */
export const useStablecoinCurrencyBucketDefinitions = (): readonly BucketDefinition[] =>
  useFlag('enable_stablecoin_currency_bucketing_in_ui') ? buckets : none
