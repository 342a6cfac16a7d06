/*
 * Groups an account's balances into display items and supplies a handler that reports interactions
 * with a bucket. The handler adds the surface and account, so a list passes only the bucket.
 */
import { useMemo } from 'react'
import { message } from '@wisp/intl'
import {
  type BucketDefinition,
  type BucketItem,
  bucketCurrencyBalances,
  type DisplayItem,
} from './bucketCurrencyBalances'
import type { DisplayBalance } from './MoneyAmount'

export const currencyBucketingMessages = {
  bucketLabel: message({
    id: 'money_management_common.balances.currencyBucketing.bucketLabel',
    defaultMessage: '{fiatCurrency} {count, plural, one {stablecoin} other {stablecoins}}',
  }),
}

type Options = {
  surface: string
  accountId: string
  /**
   * Keep this array and `bucketDefinitions` stable between renders: the memo compares them by
   * reference, and a new array rebuilds the items.
   */
  balances: readonly DisplayBalance[]
  bucketDefinitions: readonly BucketDefinition[]
  onBucketInteraction?: (interaction: {
    surface: string
    accountId: string
    bucket: BucketItem
    constituentCurrencies: string[]
  }) => void
}

export function useCurrencyBucketing(options: Options): {
  items: DisplayItem[]
  handleBucketInteraction: (bucket: BucketItem) => void
} {
  const { surface, accountId, balances, bucketDefinitions, onBucketInteraction } = options
  // Lists compare their items by identity.
  const items = useMemo(
    () => bucketCurrencyBalances(balances, bucketDefinitions),
    [balances, bucketDefinitions],
  )
  // Does nothing when the caller gave no callback.
  const handleBucketInteraction = (bucket: BucketItem) =>
    onBucketInteraction?.({ surface, accountId, bucket, constituentCurrencies: bucket.currencies })
  return { items, handleBucketInteraction }
}
