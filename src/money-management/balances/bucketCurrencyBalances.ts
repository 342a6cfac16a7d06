import { getCurrencyDigits } from '@wisp/intl'
import { type DisplayBalance, sumAmounts } from './MoneyAmount'

/** Currencies that are shown as one balance, in the fiat currency they are pegged to. */
export type BucketDefinition = {
  bucketId: string
  displayCurrency: string
  currencies: readonly string[]
}

export type CurrencyItem = DisplayBalance & { type: 'currency' }

export type BucketItem = {
  type: 'bucket'
  bucketId: string
  displayCurrency: string
  currencies: string[]
  balances: DisplayBalance[]
  constituentCount: number
  /** In minor units of the display currency. */
  aggregatedAvailable: number
  aggregatedIncoming: number
}

export type DisplayItem = CurrencyItem | BucketItem

type Group = { definition: BucketDefinition | undefined; balances: DisplayBalance[] }

/** A bucket takes the position of its first balance; currencies without a bucket keep their own row. */
export function bucketCurrencyBalances(
  balances: readonly DisplayBalance[],
  definitions: readonly BucketDefinition[],
): DisplayItem[] {
  const definitionOf = new Map(
    definitions.flatMap((definition) => definition.currencies.map((currency) => [currency, definition])),
  )
  const groups: Group[] = []
  for (const balance of balances) {
    const definition = definitionOf.get(balance.currency)
    const bucket = definition && groups.find((group) => group.definition === definition)
    if (bucket) bucket.balances.push(balance)
    else groups.push({ definition, balances: [balance] })
  }
  return groups.flatMap(({ definition, balances: members }): DisplayItem[] =>
    definition
      ? [toBucket(definition, members)]
      : members.map((balance) => ({ type: 'currency', ...balance })),
  )
}

function toBucket({ bucketId, displayCurrency }: BucketDefinition, balances: DisplayBalance[]): BucketItem {
  const native = balances[0]?.currency ?? displayCurrency
  const digits = getCurrencyDigits(displayCurrency) - getCurrencyDigits(native)
  const sum = (amounts: number[]) => shiftDigits(sumAmounts(amounts), digits)
  return {
    type: 'bucket',
    bucketId,
    displayCurrency,
    currencies: balances.map(({ currency }) => currency),
    balances,
    constituentCount: balances.length,
    aggregatedAvailable: sum(balances.map(({ value }) => value)),
    aggregatedIncoming: sum(balances.map(({ incoming }) => incoming ?? 0)),
  }
}

/** Multiplies by 10 to the power of `digits` and rounds; halves round away from zero. */
function shiftDigits(amount: number, digits: number): number {
  // Divide instead of multiplying: a fraction such as 0.0001 is not exact in floating point.
  const size = Math.abs(amount)
  const shifted = digits < 0 ? size / 10 ** -digits : size * 10 ** digits
  const rounded = Math.round(shifted)
  return amount < 0 && rounded > 0 ? -rounded : rounded
}

/** Removes the buckets that contain a pending currency, so that the currency gets its own row. */
export function excludePendingBucketDefinitions(
  definitions: readonly BucketDefinition[],
  pendingCurrencies: ReadonlySet<string>,
): readonly BucketDefinition[] {
  if (pendingCurrencies.size === 0) return definitions
  return definitions.filter(
    ({ currencies }) => !currencies.some((currency) => pendingCurrencies.has(currency)),
  )
}
