/*
 * Combines one account's stored currencies with those its merchant country supports, so a caller
 * can compare the two lists. The account query and the supported-currency hook run side by side,
 * and loading lasts until both have finished. Nothing is subtracted here: currencies already held
 * can also appear among the supported ones.
 */
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { type CryptoEligibility, INELIGIBLE_FOR_CRYPTO } from '../../holdra/CryptoEligibility'
import { useFinancialAccountSupportedCurrencies } from '../../holdra/useFinancialAccountSupportedCurrencies'
import { useBypassDdaLock } from './currencyRules'
import useV2RetrieveFinancialAccountCurrenciesQuery from './operations/useV2RetrieveFinancialAccountCurrenciesQuery'

export type AddCurrencyTarget = {
  token: CapabilityToken
  merchantCountry: string
  financialAccountId: string
  /** Without it no stablecoin is offered. */
  cryptoEligibility?: CryptoEligibility
}

/** An account, and the currencies that the business's country offers for it. */
export function useAccountAndSupportedCurrencies(
  {
    token,
    merchantCountry,
    financialAccountId,
    cryptoEligibility = INELIGIBLE_FOR_CRYPTO,
  }: AddCurrencyTarget,
  options: { fetchPolicy: 'cache-first' | 'network-only'; component: string },
) {
  const bypassDdaLock = useBypassDdaLock()
  // The spread passes on the caller's fetch policy, which replaces the query hook's own
  // cache-and-network default.
  const { data, loading, error } = useV2RetrieveFinancialAccountCurrenciesQuery({
    token,
    variables: { id: financialAccountId },
    ...options,
  })
  const supported = useFinancialAccountSupportedCurrencies(merchantCountry, cryptoEligibility, {
    includeEligible: true,
  })
  const supportedCurrencies: readonly string[] = supported.supportedCurrencies
  const account = data?.v2RetrieveFinancialAccount
  // An empty held list can also mean the account has not arrived or failed to load, so check
  // loading and error first.
  return {
    isLoading: loading || supported.isLoading,
    error,
    account,
    heldCurrencies: account?.storage?.holdsCurrencies ?? [],
    supportedCurrencies,
    bypassDdaLock,
  }
}
