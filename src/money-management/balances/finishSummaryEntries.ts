/*
 * Takes the plain entries through the last steps before display. Accounts get their pending
 * currencies, savings rate and display rows, vaults are appended at the end, and only then are
 * payments and reserves filtered out if requested. Display rows are computed from the marked
 * entry, since pending currencies decide which buckets may form.
 */
import { apyBasisPointsToDecimal } from '../cryptoInvestment/vaultValues'
import type { GetCryptoInvestmentInfoQuery } from '../cryptoInvestment/useGetCryptoInvestmentInfoQuery.generated'
import type { PendingCurrency } from '../stablecoins/holdCurrenciesCapabilities'
import type {
  AccountSummaryEntry,
  FinancialAccountEntry,
  PlainAccountEntry,
  PlainEntry,
  VaultEntry,
} from './AccountSummaryEntry'
import {
  bucketCurrencyBalances,
  type BucketDefinition,
  excludePendingBucketDefinitions,
} from './bucketCurrencyBalances'
import type { SavingsProgramDetails } from './useSavingsProgramDetails'

type Vaults = NonNullable<
  NonNullable<GetCryptoInvestmentInfoQuery['v1CryptoInvestmentInvestmentInfo']>['data']
>

export type Finish = {
  pendingCurrencies: readonly PendingCurrency[]
  bucketDefinitions: readonly BucketDefinition[]
  excludedCurrencies: readonly string[]
  savings: Pick<SavingsProgramDetails, 'status' | 'ratePercentage'>
  vaults: Vaults
  hidePaymentsAccounts: boolean
}

/** Adds pending currencies, the savings rate and vaults, computes display items and applies `hidePaymentsAccounts`. */
export function finishSummaryEntries(entries: readonly PlainEntry[], finish: Finish): AccountSummaryEntry[] {
  const finished = entries.map((entry) =>
    entry.type === 'financial-account' ? finishAccount(entry, finish) : entry,
  )
  const all = [...finished, ...vaultEntries(finish.vaults)]
  return finish.hidePaymentsAccounts ? all.filter(staysWithoutPayments) : all
}

function finishAccount(entry: PlainAccountEntry, finish: Finish): FinancialAccountEntry {
  // Only currencies that the account has a row for are marked as pending; `available` includes
  // those with nothing but incoming money.
  const pending = finish.pendingCurrencies.filter((waiting) =>
    entry.available.some(({ currency }) => currency === waiting.currency),
  )
  const marked = pending.length > 0 ? { ...entry, pendingCurrencies: pending } : entry
  // Until the rate has loaded, the entry has no `interestRate` at all.
  const earns = entry.faType === 'savings' && finish.savings.status === 'success'
  return {
    ...marked,
    ...(earns && { interestRate: finish.savings.ratePercentage }),
    availableDisplayItems: displayItems(marked, finish),
  }
}

function displayItems(
  { status, available, pendingCurrencies = [] }: PlainAccountEntry,
  { excludedCurrencies, bucketDefinitions }: Finish,
) {
  // Exclusion ignores case, so 'USDC' also hides 'usdc'.
  const excluded = new Set(excludedCurrencies.map((currency) => currency.toLowerCase()))
  const isShown = ({ currency }: { currency: string }) => !excluded.has(currency.toLowerCase())
  // A hidden pending currency must not break up its bucket: if ousd is pending but excluded, usdc
  // is still shown in the bucket. If ousd is shown, both get their own rows.
  const waiting = new Set(pendingCurrencies.filter(isShown).map(({ currency }) => currency))
  // An account that is itself pending gets no buckets, so each currency has its own row.
  const definitions = status === 'pending' ? [] : excludePendingBucketDefinitions(bucketDefinitions, waiting)
  return bucketCurrencyBalances(available.filter(isShown), definitions)
}

/**
 * Vaults need accepted terms and must not be exported. A missing total value becomes NaN, meaning
 * unknown, under 'usdc'.
 */
const vaultEntries = (vaults: Vaults): VaultEntry[] =>
  vaults
    .filter((vault) => vault.acceptedTerms === true && vault.walletExportStatus !== 'exported')
    .map(({ id, apy, totalValue }) => ({
      type: 'crypto-investment-vault',
      id,
      apy: apyBasisPointsToDecimal(apy),
      byCurrency: [{ currency: totalValue?.currency ?? 'usdc', available: totalValue?.value ?? NaN }],
    }))

/**
 * A payments entry stays if it is tied to a financial account; reserves go in either case.
 */
const staysWithoutPayments = (entry: AccountSummaryEntry) =>
  entry.type === 'payments' ? Boolean(entry.financialAccountId) : entry.type !== 'reserved-funds'
