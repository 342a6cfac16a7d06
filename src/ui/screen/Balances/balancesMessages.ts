/*
 * Holds text about balances, such as the total, the money on the way, the cards and the error for
 * a failed load.
 */
import { message } from '@wisp/intl'

/**
 * The ids do not follow the keys throughout: errorTitle has an id under payouts, and
 * cardsSpentThisMonth one under cards.listItem, so an id cannot be derived from its key. onTheWay
 * with the amount €5 reads "€5 on the way".
 */
export const balancesMessages = {
  total: message({ id: 'tillbook_app.balances.total', defaultMessage: 'Total balance' }),
  payments: message({ id: 'tillbook_app.balances.payments', defaultMessage: 'Payments' }),
  onTheWay: message({ id: 'tillbook_app.balances.onTheWay', defaultMessage: '{amount} on the way' }),
  reserved: message({ id: 'tillbook_app.balances.reserved', defaultMessage: 'Reserved funds' }),
  vault: message({ id: 'tillbook_app.balances.vault', defaultMessage: 'Vault' }),
  interest: message({ id: 'tillbook_app.balances.interest', defaultMessage: '{rate} a year' }),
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
  failed: message({
    id: 'tillbook_app.balances.failed',
    defaultMessage: 'Your balances could not be loaded.',
  }),
}
