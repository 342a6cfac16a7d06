import type { BucketDefinition } from './bucketCurrencyBalances'

/** Without the buckets that hold a currency which an account cannot use yet: it is to be seen by itself. */
export function excludePendingBucketDefinitions(
  definitions: readonly BucketDefinition[],
  pendingCurrencies: ReadonlySet<string>,
): readonly BucketDefinition[] {
  if (pendingCurrencies.size === 0) return definitions
  return definitions.filter(
    ({ currencies }) => !currencies.some((currency) => pendingCurrencies.has(currency)),
  )
}
