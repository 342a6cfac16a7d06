/*
 * Defines the translatable texts for two kinds of card activity, transactions and disputes. Both
 * objects share the same five keys, so code that shows a title, a failure or an empty state can
 * take its texts from either one. The dispute texts add two lines that carry a date.
 */
import { message } from '@wisp/intl'

/**
 * Section and list texts have ids of their own even where the English words agree, so a translator
 * can word them differently.
 */
export const transactionsMessages = {
  sectionTitle: message({
    id: 'tillbook_app.balances.cards.transactions.section_title',
    defaultMessage: 'Transactions',
  }),
  sectionFailed: message({
    id: 'tillbook_app.balances.cards.transactions.something_went_wrong',
    defaultMessage: 'Something went wrong.',
  }),
  sectionEmpty: message({
    id: 'tillbook_app.balances.cards.transactions.no_transactions',
    defaultMessage: 'No transactions yet',
  }),
  listFailed: message({
    id: 'tillbook_app.balances.cards.transactions.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  listEmpty: message({
    id: 'tillbook_app.balances.cards.transactions.emptyTitle',
    defaultMessage: 'No transactions yet',
  }),
}

/**
 * The texts with {date} need a value of that name when formatted: with "May 3", submitBy reads
 * "Submit by May 3".
 */
export const disputesMessages = {
  sectionTitle: message({
    id: 'tillbook_app.balances.cards.disputes.section_title',
    defaultMessage: 'Disputes',
  }),
  sectionFailed: message({
    id: 'tillbook_app.balances.cards.disputes.something_went_wrong',
    defaultMessage: 'Something went wrong.',
  }),
  sectionEmpty: message({
    id: 'tillbook_app.balances.cards.disputes.no_disputes',
    defaultMessage: 'No disputes yet',
  }),
  listFailed: message({
    id: 'tillbook_app.balances.cards.disputes.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  listEmpty: message({
    id: 'tillbook_app.balances.cards.disputes.emptyTitle',
    defaultMessage: 'No disputes yet',
  }),
  submitBy: message({
    id: 'tillbook_app.balances.cards.disputes.submit_by',
    defaultMessage: 'Submit by {date}',
  }),
  created: message({
    id: 'tillbook_app.balances.cards.disputes.created',
    defaultMessage: 'Created {date}',
  }),
}
