/*
 * Flattens one account of the list query into a plain record. Nested storage and feature fields
 * move to the top level and are undefined when a parent is null, while the three balance lists
 * always come out as arrays.
 */
import type { ListFinancialAccountsWithBalanceQuery } from './useListFinancialAccountsWithBalanceQuery.generated'
import type { MoneyAmount } from '../balances/MoneyAmount'

type Account = NonNullable<ListFinancialAccountsWithBalanceQuery['v2ListFinancialAccounts']>['data'][number]

export type FinancialAccountDetails = {
  id: string
  type: string
  displayName: string | null
  status: string
  fundsHoldingStructure?: string | null
  fundsUsageType?: string | null
  /** "active" once the account can receive money at a US bank address. */
  financialAddressesBankAccountsStatus?: string | null
  available: MoneyAmount[]
  inboundPending: MoneyAmount[]
  outboundPending: MoneyAmount[]
}

export function toFinancialAccountDetails(account: Account): FinancialAccountDetails {
  const { id, type, displayName, status, storage, balance, featureDetails } = account
  return {
    id,
    type,
    displayName,
    status,
    fundsHoldingStructure: storage?.fundsHoldingStructure,
    fundsUsageType: storage?.fundsUsageType,
    financialAddressesBankAccountsStatus: featureDetails?.storageFinancialAddresses?.aba?.status,
    available: amountsOf(balance?.available),
    inboundPending: amountsOf(balance?.inboundPending),
    outboundPending: amountsOf(balance?.outboundPending),
  }
}

/**
 * A null or missing list becomes an empty one, so callers can loop without a check but can't tell
 * the two apart. Only currency and value are copied: an entry { value: { currency: 'usd', value:
 * 500 } } becomes { currency: 'usd', value: 500 }.
 */
const amountsOf = (entries: readonly { value: MoneyAmount }[] | null | undefined): MoneyAmount[] =>
  (entries ?? []).map(({ value: { currency, value } }) => ({ currency, value }))
