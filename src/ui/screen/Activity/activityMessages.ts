/*
 * Defines the titles, tab labels and preview texts of the activity screens as message descriptors,
 * each pairing an ID with an English default. The components format a descriptor only when they
 * draw it, so this object holds no translated text.
 */
import { message } from '@wisp/intl'

/**
 * Some defaults are equal, such as "Recent activity" in `title` and `newSectionTitle`, but their
 * IDs differ, so each can be translated by itself. The tests find elements by these English texts,
 * so a changed default needs a changed test.
 */
export const activityMessages = {
  title: message({ id: 'tillbook_app.balances.activity.title', defaultMessage: 'Recent activity' }),
  newTitle: message({ id: 'tillbook_app.balances.activity.newTitle', defaultMessage: 'All Activity' }),
  detailTitle: message({
    id: 'tillbook_app.balances.activity.detail.title',
    defaultMessage: 'Activity details',
  }),
  payoutsTab: message({ id: 'tillbook_app.balances.activityTab.payouts', defaultMessage: 'Payouts to bank' }),
  newPayoutsTab: message({ id: 'tillbook_app.balances.activityTab.newPayouts', defaultMessage: 'Payouts' }),
  financialAccountTab: message({
    id: 'tillbook_app.balances.activityTab.financialAccount',
    defaultMessage: 'Financial account',
  }),
  sectionTitle: message({
    id: 'tillbook_app.balances.financialAccounts.details.transactionsTitle',
    defaultMessage: 'Transactions',
  }),
  newSectionTitle: message({
    id: 'tillbook_app.balances.recentActivity.title',
    defaultMessage: 'Recent activity',
  }),
  flowsPreviewError: message({
    id: 'tillbook_app.balances.faActivityPreview.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  flowsPreviewEmpty: message({
    id: 'tillbook_app.balances.faActivityPreview.emptyTitle',
    defaultMessage: 'No recent activity',
  }),
  transactionsPreviewEmpty: message({
    id: 'tillbook_app.balances.vlfaActivityPreview.emptyTitle',
    defaultMessage: 'No recent activity',
  }),
}
