/*
 * Turns the financial accounts as queried into the choices a card form offers. An account passes
 * if its type, status and id are allowed and one currency can be settled on to back the card; that
 * currency then also decides which balance is shown. Accounts that fail are dropped without a
 * reason, so an empty result is possible, and the order of the rest is kept.
 */
import type { CardSourceAccount } from './cardFormRecords'
import { isFinancialAccountTypeEligibleForCardCreation } from './cardRules'
import { resolveCardBackingCurrency } from './resolveCardBackingCurrency'
import type { FinancialAccountsForCardQuery } from './useFinancialAccountsForCardQuery.generated'

type Account = NonNullable<FinancialAccountsForCardQuery['v2ListFinancialAccounts']>['data'][number]

type CardSourceOptions = {
  preferredBalanceCurrency: string
  eligibleStatuses: readonly string[]
  /** Without it, every account may be offered. */
  onlyIds?: readonly string[] | undefined
}

/** The accounts that a new card can spend from, each with the currency that would back it. */
export function getCardSources(
  accounts: readonly Account[],
  { preferredBalanceCurrency, eligibleStatuses, onlyIds }: CardSourceOptions,
): CardSourceAccount[] {
  return accounts.flatMap((account) => {
    // An account without a type passes the first test, but one without a status is looked up as an
    // empty text. An empty `onlyIds` offers nothing, unlike a missing one.
    const isOffered =
      isFinancialAccountTypeEligibleForCardCreation(account.type) &&
      eligibleStatuses.includes(account.status ?? '') &&
      (!onlyIds || onlyIds.includes(account.id))
    const backing = resolveCardBackingCurrency(preferredBalanceCurrency, getCurrencies(account))
    return isOffered && backing.status === 'resolved' ? [toSource(account, backing.currency)] : []
  })
}

/**
 * An account without a type is read as storage here, in step with the default type in `toSource`.
 */
function getCurrencies({ type, payments, credit, storage }: Account) {
  if (type === 'payments') return payments?.settlementCurrencies
  return type === 'credit' ? credit?.supportedCurrencies : storage?.holdsCurrencies
}

function toSource(account: Account, currency: string): CardSourceAccount {
  const { id, displayName, type, storage, credit, balance } = account
  // Balances in other currencies are ignored, not converted. Without an entry in the backing
  // currency the amount is 0, and the account is still offered.
  const available = balance?.available?.find((entry) => entry.value?.currency === currency)
  const funder = credit?.fundedBy?.type
  return {
    id,
    displayName: displayName ?? null,
    type: type ?? 'storage',
    fundsHoldingStructure: storage?.fundsHoldingStructure,
    fundsUsageType: storage?.fundsUsageType,
    creditFundedByType: funder === 'platform' || funder === 'zorvak' ? funder : null,
    currency,
    amount: available?.value?.value ?? 0,
  }
}
