/*
 * Fills in account and payments entries that were passed in ready-made, so that they carry the
 * same fields as entries built from the summary. Storage settings are looked up by account id, and
 * the payments account supplies an id and a breakdown for each currency. Other entries pass
 * through as they are, and the order is kept.
 */
import type { PaymentsEntry, PlainAccountEntry, PlainEntry } from './AccountSummaryEntry'
import type { StorageOf } from './createSummaryEntries'
import type { PaymentsAccount } from './findPaymentsAccount'
import { getFinancialAccountDisplayBalances } from './getFinancialAccountDisplayBalances'

/** Adds the fields that only the v2 gateway returns to entries supplied by the caller. */
export function completeGivenEntries(
  entries: readonly PlainEntry[],
  storageOf: StorageOf,
  paymentsAccount: PaymentsAccount | undefined,
): PlainEntry[] {
  // Only the first payments entry is completed; a later one is returned unchanged.
  const payments = entries.find(({ type }) => type === 'payments')
  return entries.map((entry) => {
    if (entry.type === 'financial-account') return completeAccount(entry, storageOf)
    return entry.type === 'payments' && entry === payments ? completePayments(entry, paymentsAccount) : entry
  })
}

/**
 * Settings already on the entry win over the looked-up ones, and a null from either becomes
 * undefined.
 */
function completeAccount(entry: PlainAccountEntry, storageOf: StorageOf): PlainAccountEntry {
  const storage = storageOf(entry.id)
  return {
    ...entry,
    available: getFinancialAccountDisplayBalances(entry.available, entry.inboundPending),
    fundsHoldingStructure: entry.fundsHoldingStructure ?? storage?.fundsHoldingStructure ?? undefined,
    fundsUsageType: entry.fundsUsageType ?? storage?.fundsUsageType ?? undefined,
  }
}

/**
 * Here the account that was found wins, and the entry's own id is just the fallback.
 */
function completePayments(entry: PaymentsEntry, account: PaymentsAccount | undefined): PaymentsEntry {
  return {
    ...entry,
    financialAccountId: account?.id ?? entry.financialAccountId,
    byCurrency: entry.byCurrency.map((held) => ({
      ...held,
      balanceBreakdown: account?.breakdownIn(held.currency),
    })),
  }
}
