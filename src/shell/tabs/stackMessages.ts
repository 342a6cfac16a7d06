import { message } from '@wisp/intl'

/** Titles of screens that appear in several root-tab stacks. */
export const stackMessages = {
  cardDetails: message({ id: 'tillbook_app.balances.cards.details.title', defaultMessage: 'Cards' }),
  allCards: message({ id: 'tillbook_app.balances.all.cards.title', defaultMessage: 'All cards' }),
  cardTransactions: message({
    id: 'tillbook_app.balances.cards.transactions.title',
    defaultMessage: 'Transactions',
  }),
  cardDisputes: message({
    id: 'tillbook_app.balances.cards.disputes.title',
    defaultMessage: 'Disputes',
  }),
  spendControl: message({
    id: 'tillbook_app.balances.cards.spendControl.title',
    defaultMessage: 'Spending limit',
  }),
  payoutTransactions: message({
    id: 'tillbook_app.payouts.transactions.title',
    defaultMessage: 'Transactions',
  }),
  unnamedAccount: message({ id: 'tillbook_app.home.unnamedAccount', defaultMessage: 'Unnamed account' }),
}
