/*
 * Works out which currency pairs a conversion rule may use. The eligible pairs are built first,
 * then compared with the existing rules to find the disabled currencies, and the verdict is drawn
 * from both. The same eligible pairs have to go into each step, because disabled currencies are
 * recorded only for sources found among them. Pairs have a direction, so usd to eur and eur to usd
 * count as two.
 */
import { lookUp } from '@/utils/lookUp'
import type { ConversionBalanceSummary } from '../availability/conversionBalances'
import type { ConversionRule } from './ConversionRule'

export type CurrencyPair = { sourceCurrency: string; destinationCurrency: string }

export type DisabledRuleCurrencies = {
  /** Those with a rule for every destination. */
  disabledSourceCurrencies: string[]
  disabledDestinationCurrenciesBySource: Record<string, string[]>
}

/** "available", or why no further rule can be added. */
export type AddRuleVerdict = 'available' | 'no-eligible-currency-pairs' | 'all-currency-pairs-have-rules'

/** Editing a rule keeps its pair. */
export function getEligibleCurrencyPairs({
  sourceToDestinationCurrencies,
  existingRule,
}: Pick<ConversionBalanceSummary, 'sourceToDestinationCurrencies'> & {
  existingRule: ConversionRule | null
}): CurrencyPair[] {
  if (existingRule) return [pairOf(existingRule)]
  // `{ usd: ['eur', 'gbp'] }` becomes two pairs, usd to eur and usd to gbp. A source without
  // destinations adds none.
  return Object.entries(sourceToDestinationCurrencies).flatMap(([sourceCurrency, destinations]) =>
    destinations.map((destinationCurrency) => ({ sourceCurrency, destinationCurrency })),
  )
}

/** Each pair can have one rule. */
export function getDisabledConversionRuleCurrencies({
  eligibleCurrencyPairs,
  rules,
  existingRule,
}: {
  eligibleCurrencyPairs: readonly CurrencyPair[]
  rules: readonly ConversionRule[]
  existingRule: ConversionRule | null
}): DisabledRuleCurrencies {
  // The edited rule is left out, or its own pair would count as taken and could not be saved
  // again.
  const taken = rules.filter(({ id }) => id !== existingRule?.id).map(pairOf)
  const disabledDestinationCurrenciesBySource: Record<string, string[]> = {}
  for (const pair of eligibleCurrencyPairs) {
    // Every eligible source gets a list here, even if it stays empty, because the keys of this
    // record serve as the list of sources below.
    const disabled = (disabledDestinationCurrenciesBySource[pair.sourceCurrency] ??= [])
    if (taken.some((other) => isSamePair(pair, other))) disabled.push(pair.destinationCurrency)
  }
  // One untaken destination keeps a source free. If usd can go to eur and gbp and only eur is
  // taken, usd stays enabled; once gbp is taken too, it is disabled.
  const isFree = (source: string) =>
    eligibleCurrencyPairs.some(
      (pair) =>
        pair.sourceCurrency === source &&
        !disabledDestinationCurrenciesBySource[source]?.includes(pair.destinationCurrency),
    )
  const sources = Object.keys(disabledDestinationCurrenciesBySource)
  return {
    disabledSourceCurrencies: sources.filter((source) => !isFree(source)),
    disabledDestinationCurrenciesBySource,
  }
}

export function getAddConversionRuleAvailability({
  eligibleCurrencyPairs,
  ...disabled
}: { eligibleCurrencyPairs: readonly CurrencyPair[] } & DisabledRuleCurrencies): AddRuleVerdict {
  // This has to come first: `some` is false for an empty list, which would wrongly report that all
  // pairs have rules.
  if (eligibleCurrencyPairs.length === 0) return 'no-eligible-currency-pairs'
  return eligibleCurrencyPairs.some((pair) => isPairEnabled(pair, disabled))
    ? 'available'
    : 'all-currency-pairs-have-rules'
}

/**
 * Checks only the disabled lists and not whether the pair is eligible, so callers have to start
 * from eligible pairs.
 */
export const isPairEnabled = (
  { sourceCurrency, destinationCurrency }: CurrencyPair,
  { disabledSourceCurrencies, disabledDestinationCurrenciesBySource }: DisabledRuleCurrencies,
): boolean =>
  !disabledSourceCurrencies.includes(sourceCurrency) &&
  !lookUp(disabledDestinationCurrenciesBySource, sourceCurrency)?.includes(destinationCurrency)

export const isSamePair = (one: CurrencyPair, other: CurrencyPair): boolean =>
  one.sourceCurrency === other.sourceCurrency && one.destinationCurrency === other.destinationCurrency

const pairOf = ({ source_currency, destination_currency }: ConversionRule): CurrencyPair => ({
  sourceCurrency: source_currency,
  destinationCurrency: destination_currency,
})
