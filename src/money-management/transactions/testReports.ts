/*
 * Builds fake answers of the reporting endpoint for tests: a default row that a test overrides
 * field by field, and a response that spreads such records over named columns and positional rows.
 */
import type { TransactionListRow } from './reports/listViewReport'

export const executeDataStory = 'GET /v1/reporting/execute_data_story'

export const transactionRow = (fields: Partial<TransactionListRow> = {}): TransactionListRow => ({
  id: 'trxn_1',
  financial_account_id: 'fa_1',
  financial_account_type: 'storage',
  amount: '12.5',
  currency: 'CURRENCY_USD',
  category: 'received_credit',
  status: 'posted',
  created: '1709600000',
  posted_at: '2024-03-06T01:30:00Z',
  description: '',
  counterparty_name: 'Quay Hotel',
  balance_impact_available: '12.5',
  balance_impact_inbound_pending: '0',
  balance_impact_outbound_pending: '0',
  flow_type: 'received_credit',
  flow_id: 'rcvcr_1',
  ...fields,
})

/** A report's response with these records as its table. */
export function reportOf(records: readonly Record<string, unknown>[], nextSearchAfter: string[] = []) {
  // The first record names the columns for the whole table, so a field that only a later record
  // has is dropped. Without records the default row still gives the headers.
  const names = Object.keys(records[0] ?? transactionRow())
  return {
    columns: names.map((name) => ({ name })),
    rows: records.map((record) => names.map((name) => record[name])),
    results_metadata: { next_search_after: nextSearchAfter },
  }
}
