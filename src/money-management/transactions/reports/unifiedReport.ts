/*
 * Describes the unified balance report and runs it with the ids that the caller has just written.
 * Those ids are asked for on each render and again on each refetch, then merged into the
 * parameters, from where the request builder sends them as the three `ryw_` lists. The rest of the
 * story's result passes through untouched; only `refetch` is wrapped, so that it cannot send
 * outdated ids. A caller that tracks no writes can pass the getter for empty ids.
 */
import { message } from '@wisp/intl'
import { type StoryOptions, useSynchronousDataStory } from '../../reporting/useSynchronousDataStory'
import { defineTransactionReport, type TransactionReportParams } from './defineTransactionReport'

/**
 * Neither optional columns nor unsupported parameters are listed. So each column here is expected
 * in the table, and each name in `parameterNames` can be sent, including the read-your-writes
 * lists that the list view report drops.
 */
export const unifiedReport = defineTransactionReport({
  id: 'unified_balance_transactions',
  messages: {
    name: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.name',
      defaultMessage: 'Unified Balance Transactions',
    }),
  },
  columnMessages: {
    id: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.id',
      defaultMessage: 'ID',
    }),
    data_source: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.data_source',
      defaultMessage: 'Data Source',
    }),
    description: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.description',
      defaultMessage: 'Description',
    }),
    counterparty_name: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.counterparty_name',
      defaultMessage: 'Counterparty Name',
    }),
    category: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.category',
      defaultMessage: 'Category',
    }),
    flow_id: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.flow_id',
      defaultMessage: 'Flow ID',
    }),
    flow_type: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.flow_type',
      defaultMessage: 'Flow Type',
    }),
    amount: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.amount',
      defaultMessage: 'Amount',
    }),
    amount_gross: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.amount_gross',
      defaultMessage: 'Gross Amount',
    }),
    amount_fee: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.amount_fee',
      defaultMessage: 'Fee Amount',
    }),
    amount_tax: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.amount_tax',
      defaultMessage: 'Tax Amount',
    }),
    currency: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.currency',
      defaultMessage: 'Currency',
    }),
    created: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.created',
      defaultMessage: 'Created (UTC)',
    }),
    posted_at: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.posted_at',
      defaultMessage: 'Posted At (UTC)',
    }),
    void_at: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.void_at',
      defaultMessage: 'Void At (UTC)',
    }),
    failed_at: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.failed_at',
      defaultMessage: 'Failed At (UTC)',
    }),
    financial_account_id: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.financial_account_id',
      defaultMessage: 'Financial Account ID',
    }),
    financial_account_type: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.financial_account_type',
      defaultMessage: 'Financial Account Type',
    }),
    balance_type: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.balance_type',
      defaultMessage: 'Balance Type',
    }),
    balance_source_type: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.balance_source_type',
      defaultMessage: 'Balance Source Type',
    }),
    metadata: message({
      id: 'tillbook_generated_reports.statement.reportType.unified_balance_transactions.columns.metadata',
      defaultMessage: 'Metadata',
    }),
  },
})

/**
 * Follows the column keys above, so a new column becomes a new field. Amounts, times and
 * `metadata` are text too and have to be parsed before they are used as anything else.
 */
export type UnifiedTransactionRow = ReturnType<typeof unifiedReport.synchronousExtractor>[number]

/** The ids that the caller has just written and that the report may not know yet. */
export type DirtyIds = Record<'created' | 'updated' | 'deleted', readonly string[]>

/**
 * One shared object for all callers, so it must not be changed; the readonly lists help to enforce
 * that.
 */
const noDirtyIds: DirtyIds = { created: [], updated: [], deleted: [] }

/**
 * Ignores the group and returns the same object each time, so its identity is stable between
 * renders. It fits the `getDirtyIds` parameter below.
 */
export const getEmptyDirtyIdsForGroup = (_group?: string) => noDirtyIds

/** Asks the report to reflect the caller's own recent writes ("read your writes"). */
export function useDataStoryWithRywIds(
  getDirtyIds: (group: string) => DirtyIds,
  params: TransactionReportParams,
  options?: StoryOptions,
) {
  const { id, project, synchronousExtractor, buildParams } = unifiedReport
  // `getDirtyIds` runs during render here, so it should be quick and have no side effects.
  const story = useSynchronousDataStory(
    id,
    project,
    synchronousExtractor,
    buildParams,
    withRywIds(params, getDirtyIds),
    options,
  )
  // `refetch` comes after the spread so that it replaces the story's own.
  return {
    ...story,
    // Reads the ids when called, not when rendered. If "txn_9" was created after the last render,
    // it is still sent. Without an argument it reuses the parameters of the render that made it. A
    // failure of the story's refetch rejects this promise too, and success carries no value.
    refetch: async (changed: TransactionReportParams = params) => {
      await story.refetch(withRywIds(changed, getDirtyIds))
    },
  }
}

function withRywIds(
  params: TransactionReportParams,
  getDirtyIds: (group: string) => DirtyIds,
): TransactionReportParams {
  // The group name is fixed, so writes have to be recorded under exactly this name to be found.
  const { created, updated, deleted } = getDirtyIds('unified_balance_transaction')
  // An empty list becomes undefined, so the parameter has no value instead of an empty list. With
  // created ["txn_1"] and the others empty, only `rywCreatedIds` is set.
  const ifAny = (ids: readonly string[]) => (ids.length > 0 ? ids : undefined)
  // Copies the parameters and leaves the caller's object alone. The three lists follow the spread,
  // so they replace any that `params` already had, even with undefined.
  return {
    ...params,
    rywCreatedIds: ifAny(created),
    rywUpdatedIds: ifAny(updated),
    rywDeletedIds: ifAny(deleted),
  }
}
