import { getCurrencyDigits } from '@wisp/intl'
import type { TransactionListRow } from './reports/listViewReport'
import type { UnifiedTransactionRow } from './reports/unifiedReport'

/** `_txn_id` is the row's key in a list. */
export type KeyedTransactionRow = TransactionListRow & { _txn_id: string }

/** One transaction can touch several accounts, currencies and balances, each in a row of its own. */
function keyOf(row: TransactionListRow | UnifiedTransactionRow): string {
  const id = row.id || `${row.flow_id}@${row.created}`
  return [id, row.financial_account_id, row.currency, 'balance_type' in row ? row.balance_type : ''].join(':')
}

/** Keeps the key of a row that has one. */
export const injectCursorIds = (
  rows: readonly (TransactionListRow & { _txn_id?: string })[],
): KeyedTransactionRow[] =>
  rows.map((row) => (row._txn_id ? (row as KeyedTransactionRow) : { ...row, _txn_id: keyOf(row) }))

export const mapUnifiedTransactions = (rows: readonly UnifiedTransactionRow[]): KeyedTransactionRow[] =>
  rows.map((row) => ({
    ...row,
    _txn_id: keyOf(row),
    status: statusOf(row),
    // The unified report does not have these.
    balance_impact_available: '',
    balance_impact_inbound_pending: '',
    balance_impact_outbound_pending: '',
  }))

function statusOf({ failed_at, void_at, posted_at }: UnifiedTransactionRow): string {
  if (failed_at) return 'failed'
  if (void_at) return 'void'
  return posted_at ? 'posted' : 'pending'
}

type Range = { gte?: number; lte?: number }

/** A range as the reports take it: only its numeric bounds, and undefined when it has none. */
export function normalizeRangeFilterParam(range: Range | null | undefined): Range | undefined {
  const bounds = Object.entries(range ?? {}).filter(([, bound]) => Number.isFinite(bound))
  return bounds.length > 0 ? Object.fromEntries(bounds) : undefined
}

/** From the app's minor units to the reports' major units. */
export function normalizeAmountFilterParam(
  range: Range | null | undefined,
  currency: string,
): Range | undefined {
  const unit = 10 ** getCurrencyDigits(currency)
  return normalizeRangeFilterParam({ gte: (range?.gte ?? NaN) / unit, lte: (range?.lte ?? NaN) / unit })
}
