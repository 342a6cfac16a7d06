/*
 * Holds the texts of a card's page and of the question before freezing, as descriptors that
 * components turn into text with intl.formatMessage. They are grouped in two objects, so that the
 * freeze components import only their own. The tests of the page find buttons, titles and toasts
 * by the English defaults, so a new wording has to be carried over to them.
 */
import { message } from '@wisp/intl'

/**
 * Some texts are tied to behaviour elsewhere. The summary title says "This month" because the
 * field lastMonth, from which the amount is read, covers the running month. The error text is the
 * title of the placeholder, which offers to load the card again. The text for an unchanged status
 * is the toast after a failed freeze or unfreeze, and asks for another try. The copied text takes
 * the label of the row, so "Phone number" gives "Phone number copied".
 */
export const cardDetailsMessages = {
  cardDetails: message({
    id: 'tillbook_app.balances.cards.details.button',
    defaultMessage: 'Card details',
  }),
  error: message({
    id: 'tillbook_app.balances.cards.details.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  spendControls: message({
    id: 'tillbook_app.balances.cards.details.spendControl',
    defaultMessage: 'Spend controls',
  }),
  inactiveTitle: message({
    id: 'tillbook_app.balances.cards.details.inactiveCard.title',
    defaultMessage: 'Card is no longer active',
  }),
  inactiveSubtitle: message({
    id: 'tillbook_app.balances.cards.details.inactiveCard.subtitle',
    defaultMessage: 'Payments with this card will be declined',
  }),
  moreOptions: message({
    id: 'tillbook_app.balances.cards.details.moreOptions',
    defaultMessage: 'More options',
  }),
  freeze: message({
    id: 'tillbook_app.balances.cards.details.freezeCard',
    defaultMessage: 'Freeze card',
  }),
  unfreeze: message({
    id: 'tillbook_app.balances.cards.details.unfreezeCard',
    defaultMessage: 'Unfreeze card',
  }),
  frozen: message({
    id: 'tillbook_app.balances.cards.details.cardFrozenSuccess',
    defaultMessage: 'Card frozen',
  }),
  unfrozen: message({
    id: 'tillbook_app.balances.cards.details.cardUnfrozenSuccess',
    defaultMessage: 'Card unfrozen',
  }),
  statusUnchanged: message({
    id: 'tillbook_app.balances.cards.details.cardUpdateError',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
  summaryTitle: message({
    id: 'tillbook_app.balances.cards.details.monthlySummary.title',
    defaultMessage: 'This month',
  }),
  spent: message({
    id: 'tillbook_app.balances.cards.details.monthlySummary.spend',
    defaultMessage: 'Spent',
  }),
  /** Confirms a copy, also in the section about the cardholder. */
  copied: message({
    id: 'tillbook_app.balances.cards.details.copied',
    defaultMessage: '{label} copied',
  }),
}

/** The confirmation before freezing. Its title and button differ between the looks. */
export const freezeMessages = {
  title2026: message({
    id: 'tillbook_app.balances.cards.freeze.confirmation.title2026',
    defaultMessage: 'Freeze card?',
  }),
  warning: message({
    id: 'tillbook_app.balances.cards.freeze.confirmation.warning',
    defaultMessage:
      'This card will be unable to authorize any transactions once frozen, including any recurring transactions.',
  }),
  confirm: message({
    id: 'tillbook_app.balances.cards.freeze.confirmation.confirmButton',
    defaultMessage: 'Freeze card',
  }),
  confirm2026: message({
    id: 'tillbook_app.balances.cards.freeze.confirmation.confirmButton2026',
    defaultMessage: 'Freeze',
  }),
  cancel: message({
    id: 'tillbook_app.balances.cards.freeze.confirmation.cancelButton',
    defaultMessage: 'Cancel',
  }),
}
