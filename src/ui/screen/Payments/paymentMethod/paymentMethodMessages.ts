/*
 * Holds the texts for a card's details and for the list of its payments, each as a message id with
 * an English default. Callers pass an entry to `intl.formatMessage`; `getCardRows` does so through
 * a helper that accepts a key of this object.
 */
import { message } from '@wisp/intl'

/**
 * `getCardRows` types its labels as `keyof typeof` this object, so renaming or removing a key it
 * uses, such as `origin`, fails type checking there. The ids are plain strings separate from the
 * keys, so a key can be renamed while its id stays the same.
 */
export const paymentMethodMessages = {
  cardDetails: message({
    id: 'tillbook_app.paymentMethodDetail.cardDetails',
    defaultMessage: 'Card details',
  }),
  id: message({ id: 'tillbook_app.paymentMethodDetail.id', defaultMessage: 'ID' }),
  number: message({ id: 'tillbook_app.paymentMethodDetail.number', defaultMessage: 'Number' }),
  expiration: message({ id: 'tillbook_app.paymentMethodDetail.expiration', defaultMessage: 'Expiration' }),
  expired: message({ id: 'tillbook_app.paymentMethodDetail.expired', defaultMessage: 'Expired' }),
  origin: message({ id: 'tillbook_app.paymentMethodDetail.origin', defaultMessage: 'Origin' }),
  fingerprint: message({ id: 'tillbook_app.paymentMethodDetail.fingerprint', defaultMessage: 'Fingerprint' }),
  payments: message({ id: 'tillbook_app.paymentMethodDetail.payments', defaultMessage: 'Payments' }),
  noPayments: message({ id: 'tillbook_app.paymentMethodDetail.noPayments', defaultMessage: 'No payments' }),
  errorLoading: message({
    id: 'tillbook_app.paymentMethodDetail.errorLoading',
    defaultMessage: 'Failed to load card details. Please, pull to refresh.',
  }),
  paymentsListErrorTitle: message({
    id: 'tillbook_app.paymentMethodDetail.paymentsListErrorTitle',
    defaultMessage: 'Something went wrong',
  }),
  paymentsListErrorSubtitle: message({
    id: 'tillbook_app.paymentMethodDetail.paymentsListErrorSubtitle',
    defaultMessage: 'An error occurred while loading payments.',
  }),
  paymentsListEmptyTitle: message({
    id: 'tillbook_app.paymentMethodDetail.paymentsListEmptyTitle',
    defaultMessage: 'No payments found',
  }),
  paymentsListEmptySubtitle: message({
    id: 'tillbook_app.paymentMethodDetail.paymentsListEmptySubtitle',
    defaultMessage: 'No payments were found for this card.',
  }),
} as const
