/*
 * Describes the report behind the transaction list and wraps it in a hook that runs it. The
 * description is plain data, from which `defineTransactionReport` derives the request builder, the
 * extractor and the row type. The hook passes typed parameters to that builder and gets answered
 * tables back as rows through that extractor. A column key is therefore both the name looked up in
 * the table and the field name on a row, so renaming one affects the request's answer and the
 * screens that read it.
 */
import { message } from '@wisp/intl'
import { type StoryOptions, useSynchronousDataStory } from '../../reporting/useSynchronousDataStory'
import { defineTransactionReport, type TransactionReportParams } from './defineTransactionReport'

/**
 * Only `void_at` may be absent from the table; a row then lacks that key, so readers must allow
 * for undefined. The other columns are typed as strings that are present. Parameters under
 * `unsupportedParams` are left out of the request without an error: a caller that passes `flowIds`
 * gets a request with no `flow_ids`, and so rows that are not narrowed by it. The three
 * read-your-writes lists are dropped in the same way.
 */
export const listViewReport = defineTransactionReport({
  id: 'v2.money_management.transactions.list_view',
  messages: {
    name: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.name',
      defaultMessage: 'V2 Transactions List View',
    }),
  },
  columnMessages: {
    id: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.id',
      defaultMessage: 'ID',
    }),
    financial_account_id: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.financial_account_id',
      defaultMessage: 'Financial Account ID',
    }),
    financial_account_type: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.financial_account_type',
      defaultMessage: 'Financial Account Type',
    }),
    amount: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.amount',
      defaultMessage: 'Amount',
    }),
    currency: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.currency',
      defaultMessage: 'Currency',
    }),
    category: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.category',
      defaultMessage: 'Category',
    }),
    status: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.status',
      defaultMessage: 'Status',
    }),
    created: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.created',
      defaultMessage: 'Created (UTC)',
    }),
    posted_at: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.posted_at',
      defaultMessage: 'Posted At (UTC)',
    }),
    description: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.description',
      defaultMessage: 'Description',
    }),
    counterparty_name: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.counterparty_name',
      defaultMessage: 'Counterparty Name',
    }),
    balance_impact_available: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.balance_impact_available',
      defaultMessage: 'Balance Impact Available',
    }),
    balance_impact_inbound_pending: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.balance_impact_inbound_pending',
      defaultMessage: 'Balance Impact Inbound Pending',
    }),
    balance_impact_outbound_pending: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.balance_impact_outbound_pending',
      defaultMessage: 'Balance Impact Outbound Pending',
    }),
    flow_type: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.flow_type',
      defaultMessage: 'Flow Type',
    }),
    flow_id: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.flow_id',
      defaultMessage: 'Flow ID',
    }),
    void_at: message({
      id: 'tillbook_generated_reports.statement.reportType.v2.money_management.transactions.list_view.columns.void_at',
      defaultMessage: 'Void At (UTC)',
    }),
  },
  optionalColumns: ['void_at'],
  unsupportedParams: [
    'financialAccountTypes',
    'flowIds',
    'balanceTypes',
    'balanceSourceTypes',
    'rywCreatedIds',
    'rywUpdatedIds',
    'rywDeletedIds',
  ],
})

/**
 * One transaction, every field as text. `amount` is signed and in major units, `currency` may be written
 * "CURRENCY_USD", and a time is Unix seconds, a date text or empty.
 */
export type TransactionListRow = ReturnType<typeof listViewReport.synchronousExtractor>[number]

/**
 * Runs the report for the given parameters and passes `options` through unchanged. `params` needs
 * a boolean `livemode` and a string `searchParams`, "{}" when there is nothing to search for,
 * because `buildParams` throws on anything else.
 */
export function useDataStory(params: TransactionReportParams, options?: StoryOptions) {
  // These are created once, when the module loads, so the hook below receives the same functions
  // on each render. They are closures that do not use `this`, which is why they can be taken off
  // the report object.
  const { id, project, synchronousExtractor, buildParams } = listViewReport
  return useSynchronousDataStory(id, project, synchronousExtractor, buildParams, params, options)
}
