/*
 * Holds the message descriptors for the VLFA lists, their status badges and the transaction
 * details. They are plain data, to be formatted with an intl object where they are shown. The two
 * list sets have the same keys, so that `ActivityList` can take either as its `messages`.
 */
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { message } from '@wisp/intl'

/**
 * The keys are also the rule for which statuses get a badge: `isVLFAStatusWithBadge` looks a
 * status up here and narrows its type to these keys. A key added here lets that status through,
 * while "posted" has no entry and is turned down.
 */
export const vlfaStatusMessages = {
  pending: message({ id: 'tillbook_app.balances.vlfa.statusPending', defaultMessage: 'Pending' }),
  void: message({ id: 'tillbook_app.balances.vlfa.statusVoid', defaultMessage: 'Void' }),
  failed: message({ id: 'tillbook_app.balances.vlfa.statusFailed', defaultMessage: 'Failed' }),
}

/**
 * The `NoFilters` texts are for a list that is empty without a filter; the other pair tells the
 * user that the filters may be the cause.
 */
export const vlfaListMessages = {
  errorTitle: balancesMessages.errorTitle,
  emptyTitle: message({
    id: 'tillbook_app.balances.vlfaActivityList.emptyTitle',
    defaultMessage: 'No activity found',
  }),
  emptyTitleNoFilters: message({
    id: 'tillbook_app.balances.vlfaActivityList.emptyTitleNoFilters',
    defaultMessage: 'No recent activity',
  }),
  emptySubtitle: message({
    id: 'tillbook_app.balances.vlfaActivityList.emptySubtitle',
    defaultMessage: 'Try updating the selected filters.',
  }),
  emptySubtitleNoFilters: message({
    id: 'tillbook_app.balances.vlfaActivityList.emptySubtitleNoFilters',
    defaultMessage: 'Activity will appear here once transactions are made.',
  }),
}

/**
 * Repeats the default texts of the classic empty states under ids of its own, so a translation can
 * differ between the looks.
 */
export const newVlfaListMessages = {
  errorTitle: message({
    id: 'tillbook_app.balances.newVlfaActivity.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  emptyTitle: message({
    id: 'tillbook_app.balances.newVlfaActivity.emptyTitle',
    defaultMessage: 'No activity found',
  }),
  emptyTitleNoFilters: message({
    id: 'tillbook_app.balances.newVlfaActivity.emptyTitleNoFilters',
    defaultMessage: 'No recent activity',
  }),
  emptySubtitle: message({
    id: 'tillbook_app.balances.newVlfaActivity.emptySubtitle',
    defaultMessage: 'Try updating the selected filters.',
  }),
  emptySubtitleNoFilters: message({
    id: 'tillbook_app.balances.newVlfaActivity.emptySubtitleNoFilters',
    defaultMessage: 'Activity will appear here once transactions are made.',
  }),
}

/**
 * The ids come from two groups, `activityDetail` and `flowDetail`, and are lookup keys, so
 * renaming one cuts it off from its translations. `posted` and `postedStatus` share a default text
 * but not an id.
 */
export const vlfaDetailMessages = {
  balance: message({ id: 'tillbook_app.balances.activityDetail.balance', defaultMessage: 'Balance' }),
  type: message({ id: 'tillbook_app.balances.flowDetail.type', defaultMessage: 'Type' }),
  description: message({
    id: 'tillbook_app.balances.activityDetail.description',
    defaultMessage: 'Description',
  }),
  counterparty: message({
    id: 'tillbook_app.balances.activityDetail.counterparty',
    defaultMessage: 'Counterparty',
  }),
  created: message({ id: 'tillbook_app.balances.flowDetail.created', defaultMessage: 'Created' }),
  posted: message({ id: 'tillbook_app.balances.activityDetail.posted', defaultMessage: 'Posted' }),
  canceled: message({ id: 'tillbook_app.balances.activityDetail.canceled', defaultMessage: 'Canceled' }),
  status: message({ id: 'tillbook_app.balances.flowDetail.status', defaultMessage: 'Status' }),
  postedStatus: message({
    id: 'tillbook_app.balances.activityDetail.statusPosted',
    defaultMessage: 'Posted',
  }),
}
