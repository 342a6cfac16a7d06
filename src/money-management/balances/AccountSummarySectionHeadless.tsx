/*
 * Gathers balances from several queries and passes one merged list to a render function. The list
 * starts from the caller's entries or from the fetched balance summary; the v2 accounts then add
 * storage and payments details, and finishSummaryEntries works in vaults, the savings rate and
 * pending stablecoins. Only the source of that base list decides the loading and error state. The
 * v2, vault and charge card queries fall back to empty values, so the balances still show when one
 * of them fails.
 */
import { checkPermissions } from '@wisp/data'
import { type ReactNode, useEffect, useRef } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import useV2BalanceBreakdownQuery from '../accounts/useV2BalanceBreakdownQuery'
import { useReports } from '../core/scopedObservability'
import { useCryptoInvestmentEarnGate } from '../cryptoInvestment/useCryptoInvestmentEarnGate'
import useGetCryptoInvestmentInfoQuery from '../cryptoInvestment/useGetCryptoInvestmentInfoQuery'
import { usePendingStablecoinCurrencies } from '../stablecoins/usePendingStablecoinCurrencies'
import { useStablecoinCurrencyBucketDefinitions } from '../stablecoins/useStablecoinCurrencyBucketDefinitions'
import type { AccountSummaryEntry, PlainEntry } from './AccountSummaryEntry'
import { completeGivenEntries } from './completeGivenEntries'
import { createSummaryEntries } from './createSummaryEntries'
import { findPaymentsAccount } from './findPaymentsAccount'
import { finishSummaryEntries } from './finishSummaryEntries'
import { listFinancialAccounts } from './listFinancialAccounts'
import useManagedChargeCardSummaryQuery from './useManagedChargeCardSummaryQuery'
import useMoneyManagementAccountsSummaryQuery from './useMoneyManagementAccountsSummaryQuery'
import { useSavingsProgramDetails } from './useSavingsProgramDetails'

/**
 * `summary` is null while loading, but also after a failure or when the answer lacks a credit
 * limit or a currency, so null with `isLoading` false means there is nothing to show.
 */
export type ManagedChargeCardSummary = {
  isLoading: boolean
  summary: { creditLimit: number; currency: string } | null
}

export type AccountSummarySectionResult = {
  accountSummary: { isLoading: boolean; accounts: AccountSummaryEntry[] | null; error: Error | null }
  token: CapabilityToken
  managedChargeCardSummary?: ManagedChargeCardSummary
}

export type AccountSummarySectionHeadlessProps = {
  children: (result: AccountSummarySectionResult) => ReactNode
  /** Entries supplied by the caller. When set, the balance summary is not fetched. */
  result?: { loading: boolean; error?: Error | null; data?: readonly PlainEntry[] | null }
  /** Needs Query_v2ListFinancialAccounts, and Query_v2GetProgramDetails for interest rates. */
  token: CapabilityToken
  /** The account to watch for pending stablecoins. */
  pendingCurrenciesConfig?: {
    accountId?: string
    allHoldsCurrencies?: readonly string[]
    enabled?: boolean
    onComplete?: (completed: { currency: string }) => void
  } | null
  enableManagedChargeCard?: boolean
  /**
   * Takes away the reserves entry. The payments entry goes too unless the v2 accounts include a
   * payments account, in which case it stays in the list.
   */
  hidePaymentsAccounts?: boolean
  /**
   * Matched without regard to case, so "OUSD" removes "ousd". This affects `availableDisplayItems`
   * only; `available` keeps each currency.
   */
  excludedCurrencies?: readonly string[]
}

const component = 'AccountSummarySectionHeadless'

/** Provides the business's balances as a list: payments, reserves, financial accounts and vaults. */
export function AccountSummarySectionHeadless({
  children,
  result,
  token,
  pendingCurrenciesConfig: pendingConfig,
  enableManagedChargeCard = false,
  hidePaymentsAccounts = false,
  excludedCurrencies = [],
}: AccountSummarySectionHeadlessProps) {
  // The presence of `result` is enough to skip the fetch, even while the caller is still loading
  // or has failed.
  const query = useMoneyManagementAccountsSummaryQuery({ skip: Boolean(result), component })
  // An empty list stands in while this query loads or after it fails, so entries are still built,
  // just without the v2 details.
  const v2Accounts =
    useV2BalanceBreakdownQuery({ token, component }).data?.v2ListFinancialAccounts?.data ?? []
  const managedChargeCardSummary = useManagedChargeCard(enableManagedChargeCard)
  const vaults = useVaults()
  const { pendingCurrencies } = usePendingStablecoinCurrencies({
    accountId: pendingConfig?.accountId,
    holdsCurrencies: pendingConfig?.allHoldsCurrencies,
    enabled: pendingConfig?.enabled,
    onComplete: pendingConfig?.onComplete,
  })
  const bucketDefinitions = useStablecoinCurrencyBucketDefinitions()

  const summary = query.data?.v1MoneyManagementBalanceSummary
  const listed = listFinancialAccounts(summary?.data?.financialAccounts ?? [])
  // With `result` the summary query is skipped, so a savings account has to be looked for among
  // the caller's entries as well.
  const hasSavings =
    listed.some(({ type }) => type === 'savings') ||
    Boolean(result?.data?.some((entry) => entry.type === 'financial-account' && entry.faType === 'savings'))
  const savings = useSavingsRate(token, hasSavings)

  const paymentsAccount = findPaymentsAccount(v2Accounts)
  const storageOf = (accountId: string) => v2Accounts.find(({ id }) => id === accountId)?.storage
  // Null data from the caller or a missing summary leaves `base` empty, which toAccountSummary
  // turns into an error once loading ends. An empty array is truthy and is still completed.
  const base = result
    ? result.data && completeGivenEntries(result.data, storageOf, paymentsAccount)
    : summary && createSummaryEntries(summary.data, listed, storageOf, paymentsAccount)
  const accounts =
    base &&
    finishSummaryEntries(base, {
      pendingCurrencies,
      bucketDefinitions,
      excludedCurrencies,
      savings,
      vaults,
      hidePaymentsAccounts,
    })
  // Spreading `false` adds nothing, so the `managedChargeCardSummary` key is absent, not
  // undefined, when the feature is off.
  return children({
    accountSummary: toAccountSummary(result ?? query, accounts),
    token,
    ...(enableManagedChargeCard && { managedChargeCardSummary }),
  })
}

type Source = { loading: boolean; error?: Error | null }

/** `accounts` is null whenever the source is loading, even if earlier data exists. */
function toAccountSummary(
  { loading, error }: Source,
  accounts: AccountSummaryEntry[] | null | undefined,
): AccountSummarySectionResult['accountSummary'] {
  // The order of these checks matters: loading hides an earlier error, and an error hides accounts
  // that could still be computed from data.
  if (loading) return { isLoading: true, accounts: null, error: null }
  if (error) return { isLoading: false, accounts: null, error }
  if (accounts) return { isLoading: false, accounts, error: null }
  return { isLoading: false, accounts: null, error: new Error('No account data available') }
}

function useManagedChargeCard(isEnabled: boolean): ManagedChargeCardSummary {
  const { data, loading, error } = useManagedChargeCardSummaryQuery({
    skip: !isEnabled,
    variables: { input: { details: true } },
    component,
  })
  // The flag is tested along with `loading` so that a disabled card never reports itself as
  // loading.
  if (isEnabled && loading) return { isLoading: true, summary: null }
  // The limit is compared with null because 0 is a valid limit: 0 with "usd" gives a summary,
  // while a limit without a currency gives null.
  const { creditLimit = null, currency } = (!error && data?.v1ManagedChargeCardSummary) || {}
  return { isLoading: false, summary: creditLimit !== null && currency ? { creditLimit, currency } : null }
}

/** On failure, returns no vaults so that the rest of the list still shows, and reports the error once. */
function useVaults() {
  const { data, error } = useGetCryptoInvestmentInfoQuery({ skip: !useCryptoInvestmentEarnGate(), component })
  const reports = useReports()
  const reported = useRef<unknown>(undefined)
  // The effect also runs again when `reports` changes; the ref keeps the same error object from
  // being reported twice. Once the error clears, the ref is reset, so a later failure is reported
  // again.
  useEffect(() => {
    if (error && error !== reported.current)
      reports.error(`[${component}] Failed to fetch crypto investment info: ${error.message}`)
    reported.current = error
  }, [error, reports])
  return (!error && data?.v1CryptoInvestmentInvestmentInfo?.data) || []
}

function useSavingsRate(token: CapabilityToken, hasSavings: boolean) {
  // The rate is requested only if there is a savings account and the token permits it; otherwise
  // the query is skipped, though its hook still runs to keep the hook order stable.
  const programToken = hasSavings && checkPermissions(token, { Query_v2GetProgramDetails: true })
  return useSavingsProgramDetails(
    programToken ? { token: programToken, component } : { skip: true, component },
  )
}
