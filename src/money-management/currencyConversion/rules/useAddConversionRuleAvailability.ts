/*
 * Works out whether adding a conversion rule can be offered, from the available balances and the
 * full list of rules. A caller that already holds either result passes it in, and the hook's own
 * query for it is then skipped. Skipping and load errors are settled first, then a first load.
 * Only after that do the balances give the eligible pairs, these and the rules the disabled
 * currencies, and both together the verdict.
 */
import { useMemo } from 'react'
import {
  type AvailableBalancesResult,
  useRetrieveAvailableBalancesForCurrencyConversion,
} from '../availability/useRetrieveAvailableBalancesForCurrencyConversion'
import {
  type AddRuleVerdict,
  getAddConversionRuleAvailability,
  getDisabledConversionRuleCurrencies,
  getEligibleCurrencyPairs,
} from './ruleCurrencies'
import { type AllConversionRules, useAllConversionRules } from './useAllConversionRules'

export type AddRuleAvailability =
  | { status: 'available' | 'loading' }
  | { status: 'unavailable'; reason: Exclude<AddRuleVerdict, 'available'> }

type Options = {
  /** Without these the hook loads them itself. */
  availableBalancesResult?: AvailableBalancesResult
  rulesResult?: AllConversionRules
  skip: boolean
}

/** Whether to offer adding a rule. What fails to load forbids nothing. */
export function useAddConversionRuleAvailability({
  availableBalancesResult,
  rulesResult,
  skip,
}: Options): AddRuleAvailability {
  const ownRules = useAllConversionRules({
    component: 'useAddConversionRuleAvailability',
    skip: skip || rulesResult !== undefined,
  })
  const ownBalances = useRetrieveAvailableBalancesForCurrencyConversion(undefined, {
    skip: skip || availableBalancesResult !== undefined,
  })
  const { balances, hasError, loading } = availableBalancesResult ?? ownBalances
  const { rules, error, loading: isLoadingRules, loaded } = rulesResult ?? ownRules
  const isOpen = skip || hasError || Boolean(error)
  // Balances already there outweigh a running refresh: with two balances and `loading` true, the
  // answer does not fall back to 'loading'. Rules count only once every page is in.
  const isLoading = (loading && balances.length === 0) || (isLoadingRules && !loaded)

  return useMemo(() => {
    // Checked before loading, so an error in one source settles the answer while the other still
    // loads.
    if (isOpen) return { status: 'available' }
    if (isLoading) return { status: 'loading' }
    const payments = balances.find(({ type }) => type === 'balance_type')
    const eligibleCurrencyPairs = getEligibleCurrencyPairs({
      sourceToDestinationCurrencies: payments?.sourceToDestinationCurrencies ?? {},
      existingRule: null,
    })
    const disabled = getDisabledConversionRuleCurrencies({ eligibleCurrencyPairs, rules, existingRule: null })
    const verdict = getAddConversionRuleAvailability({ eligibleCurrencyPairs, ...disabled })
    return verdict === 'available' ? { status: verdict } : { status: 'unavailable', reason: verdict }
  }, [isOpen, isLoading, balances, rules])
}
