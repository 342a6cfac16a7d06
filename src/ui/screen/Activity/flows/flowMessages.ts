/*
 * Holds the text of the activity lists, their rows, the status badges and the flow detail as
 * message descriptors, grouped by where they are shown. The descriptors are made once at module
 * load; turning them into text waits until a component has an `intl` and passes them to
 * `formatMessage`. Placeholder names are a contract with those callers, so renaming one means
 * changing the values passed as well. Groups with the same English wording still have separate
 * ids.
 */
import { message } from '@wisp/intl'

/**
 * Texts for rows and account labels. `feeLabel` brings its own minus, so its caller must pass an
 * amount without a sign: "$2.50" becomes "-$2.50 fee". `paymentsBalance` and `externalAccount`
 * each serve two types of account, so a new wording shows up for both. `loading` is read out as
 * the accessibility label of a 2026 row that is still loading.
 */
export const flowRowMessages = {
  paymentsBalance: message({
    id: 'tillbook_app.balances.faActivity.paymentsBalance',
    defaultMessage: 'Payments balance',
  }),
  refundsBalance: message({
    id: 'tillbook_app.balances.faActivity.refundsBalance',
    defaultMessage: 'Refunds',
  }),
  zorvak: message({ id: 'tillbook_app.balances.faActivity.zorvak', defaultMessage: 'Zorvak' }),
  simplifiedTypeFromLabel: message({
    id: 'tillbook_app.balances.faActivity.simplifiedTypeFromLabel',
    defaultMessage: '{simplifiedType} from {fromLabel}',
  }),
  sourceToDestination: message({
    id: 'tillbook_app.balances.faActivity.sourceToDestination',
    defaultMessage: '{fromLabel} → {toLabel}',
  }),
  feeLabel: message({ id: 'tillbook_app.balances.faActivity.feeLabel', defaultMessage: '-{feeAmount} fee' }),
  currencyConversion: message({
    id: 'tillbook_app.balances.faActivity.currencyConversion',
    defaultMessage: '{fromCurrency} to {toCurrency}',
  }),
  externalAccount: message({
    id: 'tillbook_app.balances.faActivity.externalAccount',
    defaultMessage: 'External account',
  }),
  loading: message({ id: 'tillbook_app.balances.faActivity.loading', defaultMessage: 'Loading activity' }),
}

/**
 * Keyed by the status value itself, since `FlowStatusBadge` looks its label up with
 * `statusMessages[status]`. A new status needs an entry here under exactly the same spelling,
 * besides one in each of the badge's two colour tables.
 */
export const statusMessages = {
  canceled: message({ id: 'tillbook_app.balances.faActivity.status.canceled', defaultMessage: 'Canceled' }),
  failed: message({ id: 'tillbook_app.balances.faActivity.status.failed', defaultMessage: 'Failed' }),
  pending: message({ id: 'tillbook_app.balances.faActivity.status.pending', defaultMessage: 'Pending' }),
  processing: message({
    id: 'tillbook_app.balances.faActivity.status.processing',
    defaultMessage: 'Processing',
  }),
  succeeded: message({
    id: 'tillbook_app.balances.faActivity.status.succeeded',
    defaultMessage: 'Succeeded',
  }),
  scheduled: message({
    id: 'tillbook_app.balances.faActivity.status.scheduled',
    defaultMessage: 'Scheduled',
  }),
}

/**
 * Texts for the classic list when it has failed or has nothing to show. The empty state comes in
 * two pairs: the plain pair suggests changing the filters, the `NoFilters` pair says that activity
 * will follow. Using the wrong pair would send a user without filters looking for some to change.
 */
export const flowListMessages = {
  errorTitle: message({
    id: 'tillbook_app.balances.faActivityList.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  emptyTitle: message({
    id: 'tillbook_app.balances.faActivityList.emptyTitle',
    defaultMessage: 'No activity found',
  }),
  emptyTitleNoFilters: message({
    id: 'tillbook_app.balances.faActivityList.emptyTitleNoFilters',
    defaultMessage: 'No recent activity',
  }),
  emptySubtitle: message({
    id: 'tillbook_app.balances.faActivityList.emptySubtitle',
    defaultMessage: 'Try updating the selected filters.',
  }),
  emptySubtitleNoFilters: message({
    id: 'tillbook_app.balances.faActivityList.emptySubtitleNoFilters',
    defaultMessage: 'Activity will appear here once transactions are made.',
  }),
}

/**
 * Has the same keys as `flowListMessages`, because either set is handed to `ActivityList` as
 * `messages`; a key added to one belongs in the other too. The ids differ, so the wording of one
 * list can change without touching the other.
 */
export const newFlowListMessages = {
  errorTitle: message({
    id: 'tillbook_app.balances.newFaActivity.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  emptyTitle: message({
    id: 'tillbook_app.balances.newFaActivity.emptyTitle',
    defaultMessage: 'No activity found',
  }),
  emptyTitleNoFilters: message({
    id: 'tillbook_app.balances.newFaActivity.emptyTitleNoFilters',
    defaultMessage: 'No recent activity',
  }),
  emptySubtitle: message({
    id: 'tillbook_app.balances.newFaActivity.emptySubtitle',
    defaultMessage: 'Try updating the selected filters.',
  }),
  emptySubtitleNoFilters: message({
    id: 'tillbook_app.balances.newFaActivity.emptySubtitleNoFilters',
    defaultMessage: 'Activity will appear here once transactions are made.',
  }),
}

/**
 * Plain labels without placeholders, so formatting them needs no values besides the descriptor.
 */
export const flowDetailMessages = {
  from: message({ id: 'tillbook_app.balances.flowDetail.from', defaultMessage: 'From' }),
  to: message({ id: 'tillbook_app.balances.flowDetail.to', defaultMessage: 'To' }),
  type: message({ id: 'tillbook_app.balances.flowDetail.type', defaultMessage: 'Type' }),
  created: message({ id: 'tillbook_app.balances.flowDetail.created', defaultMessage: 'Created' }),
  status: message({ id: 'tillbook_app.balances.flowDetail.status', defaultMessage: 'Status' }),
  fee: message({ id: 'tillbook_app.balances.flowDetail.fee', defaultMessage: 'Fee' }),
  estimatedAvailabilityDate: message({
    id: 'tillbook_app.balances.flowDetail.estimatedAvailabilityDate',
    defaultMessage: 'Estimated availability date',
  }),
}
