/*
 * Formats a bucket's sum, given in minor units, in its display currency, not a member's.
 */
import type { IntlObject } from '@wisp/intl'
import type { BucketItem } from './bucketCurrencyBalances'

export const formatBucketAmount = (
  intl: Pick<IntlObject, 'formatCurrency'>,
  { displayCurrency }: Pick<BucketItem, 'displayCurrency'>,
  amount: number,
): string => intl.formatCurrency(amount, { currency: displayCurrency })
