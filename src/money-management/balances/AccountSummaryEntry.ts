import type { BalanceBreakdown } from '../accounts/sumFundsByType'
import type { PendingCurrency } from '../stablecoins/holdCurrenciesCapabilities'
import type { DisplayItem } from './bucketCurrencyBalances'
import type { DisplayBalance, MoneyAmount } from './MoneyAmount'

export type PaymentsEntry = {
  type: 'payments'
  /** The financial account behind the balance, where there is one. */
  financialAccountId?: string
  aggregatedAvailable: MoneyAmount
  aggregatedPending: MoneyAmount
  byCurrency: {
    currency: string
    available: number
    pending: number
    reserves: number
    availableCardora?: number
    refundAndDisputePrefunding?: number
    balanceBreakdown?: BalanceBreakdown
  }[]
}

export type ReservedFundsEntry = { type: 'reserved-funds'; byCurrency: MoneyAmount[] }

export type FinancialAccountEntry = {
  type: 'financial-account'
  id: string
  faType: string
  status: string
  displayName: string | null
  fundsHoldingStructure?: string
  fundsUsageType?: string
  aggregatedAvailable: MoneyAmount
  available: DisplayBalance[]
  inboundPending: MoneyAmount[]
  outboundPending: MoneyAmount[]
  /** Stablecoins that the account holds but cannot use yet. */
  pendingCurrencies?: PendingCurrency[]
  /** For savings, in per cent. */
  interestRate?: number | null
  /** `available` prepared for display: excluded currencies removed, stablecoins grouped into buckets. */
  availableDisplayItems: DisplayItem[]
}

export type VaultEntry = {
  type: 'crypto-investment-vault'
  id: string
  /** 0.045 is 4.5 %. */
  apy: number
  byCurrency: { currency: string; available: number }[]
}

export type AccountSummaryEntry = PaymentsEntry | ReservedFundsEntry | FinancialAccountEntry | VaultEntry

/** An account entry before its display items are computed. */
export type PlainAccountEntry = Omit<FinancialAccountEntry, 'availableDisplayItems'>
export type PlainEntry = Exclude<AccountSummaryEntry, FinancialAccountEntry> | PlainAccountEntry
