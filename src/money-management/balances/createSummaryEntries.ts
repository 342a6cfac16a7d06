/*
 * Turns the balance summary into the flat list of entries that later steps complete and display.
 * The summary yields at most one payments entry and one reserves entry, while the accounts come
 * from a separate list that the caller has already chosen and sorted. Storage settings and the
 * payments account are passed in, because the summary rows read here do not supply them. A null
 * summary still gives the account entries.
 */
import type { V2Account } from '../accounts/sumFundsByType'
import type { PaymentsEntry, PlainAccountEntry, PlainEntry, ReservedFundsEntry } from './AccountSummaryEntry'
import type { PaymentsAccount } from './findPaymentsAccount'
import { getFinancialAccountDisplayBalances } from './getFinancialAccountDisplayBalances'
import type { BalanceSummary, SummaryAccount } from './listFinancialAccounts'

export type StorageOf = (accountId: string) => V2Account['storage'] | undefined

/** Builds the summary's entries in order: payments, reserves, then each listed account. */
export function createSummaryEntries(
  summary: BalanceSummary | null,
  accounts: readonly SummaryAccount[],
  storageOf: StorageOf,
  paymentsAccount: PaymentsAccount | undefined,
): PlainEntry[] {
  const reserves = reservedFunds(summary)
  // Empty reserves are left out here, so a reserves entry in the result has at least one currency.
  return [
    ...paymentsEntry(summary, paymentsAccount),
    ...(reserves.byCurrency.length > 0 ? [reserves] : []),
    ...accounts.map((account) => accountEntry(account, storageOf(account.id))),
  ]
}

function paymentsEntry(
  summary: BalanceSummary | null,
  account: PaymentsAccount | undefined,
): PaymentsEntry[] {
  const { paymentsBalanceSummary: balance, targetCurrency: currency } = summary ?? {}
  // The aggregated amounts are plain numbers in the target currency, so without that currency they
  // could not be labelled and there is no entry.
  if (!balance || !currency) return []
  return [
    {
      type: 'payments',
      financialAccountId: account?.id,
      aggregatedAvailable: { value: balance.aggregatedAvailable, currency },
      aggregatedPending: { value: balance.aggregatedPending, currency },
      byCurrency: (balance.byCurrency ?? []).map((held) => ({
        currency: held.currency,
        available: held.available.amount,
        pending: held.pending.amount,
        reserves: held.reserves.amount,
        availableCardora: held.availableCardora ?? undefined,
        refundAndDisputePrefunding: held.refundAndDisputePrefunding ?? undefined,
        balanceBreakdown: account?.breakdownIn(held.currency),
      })),
    },
  ]
}

function reservedFunds(summary: BalanceSummary | null): ReservedFundsEntry {
  // Zero reserves are dropped: with usd 0 and eur 500, only eur remains. A negative amount stays.
  const reserved = (summary?.paymentsBalanceSummary?.byCurrency ?? [])
    .map(({ currency, reserves }) => ({ currency, value: reserves.amount }))
    .filter(({ value }) => value !== 0)
  return { type: 'reserved-funds', byCurrency: reserved }
}

function accountEntry(account: SummaryAccount, storage: V2Account['storage'] | undefined): PlainAccountEntry {
  const { id, type, status, displayName, aggregatedAvailable, inboundPending } = account
  // Without a list of balances, one row in the aggregate's currency holds NaN, which marks the
  // amount as unknown instead of showing it as zero.
  const available = account.available ?? [{ currency: aggregatedAvailable.currency, value: NaN }]
  // The status is put in lower case because finishSummaryEntries compares it with 'pending'.
  return {
    type: 'financial-account',
    id,
    faType: type,
    status: status.toLowerCase(),
    displayName,
    fundsHoldingStructure: storage?.fundsHoldingStructure ?? undefined,
    fundsUsageType: storage?.fundsUsageType ?? undefined,
    aggregatedAvailable,
    available: getFinancialAccountDisplayBalances(available, inboundPending),
    inboundPending,
    outboundPending: account.outboundPending,
  }
}
