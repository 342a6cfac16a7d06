/*
 * Holds the texts for the card list, its create button and the summary section, which components
 * format through intl.
 */
import { message } from '@wisp/intl'

/**
 * The two error titles read the same in English but have ids of their own, so the list and the
 * section can be worded separately in a translation.
 */
export const cardListMessages = {
  errorTitle: message({
    id: 'tillbook_app.balances.cards.allCards.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  emptyTitle: message({
    id: 'tillbook_app.balances.cards.allCards.emptyTitle',
    defaultMessage: 'No cards yet',
  }),
  emptySubtitle: message({
    id: 'tillbook_app.balances.cards.allCards.emptySubtitle',
    defaultMessage: 'Your cards will appear here.',
  }),
  createCard: message({ id: 'tillbook_app.balances.create_card.button', defaultMessage: 'Create card' }),
  summaryErrorTitle: message({
    id: 'tillbook_app.balances.cards.summary.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  showAll: message({ id: 'tillbook_app.balances.cards.show_all', defaultMessage: 'Show all' }),
}
