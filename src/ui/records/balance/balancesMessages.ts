/*
 * Holds the texts of the balance screens, each with its id and English default.
 */
import { message } from '@wisp/intl'

/**
 * `cardsSpentThisMonth` inserts `amount` as given, so callers pass it already formatted. The id of
 * `errorTitle` is under payouts, unlike the others, which are under balances.
 */
export const balancesMessages = {
  errorTitle: message({ id: 'tillbook_app.payouts.errorTitle', defaultMessage: 'Something went wrong' }),
  longPressToCopy: message({
    id: 'tillbook_app.balances.longPressToCopy',
    defaultMessage: 'Long press to copy',
  }),
  cardsSectionTitle: message({ id: 'tillbook_app.balances.cards.section_title', defaultMessage: 'Cards' }),
  cardsSpentThisMonth: message({
    id: 'tillbook_app.balances.cards.listItem.spentThisMonth',
    defaultMessage: '{amount} spent this month',
  }),
  available: message({ id: 'tillbook_app.balances.available', defaultMessage: 'Available' }),
  incoming: message({ id: 'tillbook_app.balances.incoming', defaultMessage: 'Incoming' }),
  outgoing: message({ id: 'tillbook_app.balances.outgoing', defaultMessage: 'Outgoing' }),
}
