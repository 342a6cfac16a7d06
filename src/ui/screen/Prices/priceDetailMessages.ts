/*
 * Holds the text of the price detail screen: row labels, the subscriber heading with its empty
 * message, and the title of a failed load. Each `id` identifies a message apart from its default
 * English text, so it must stay unique.
 */
import { message } from '@wisp/intl'

export const priceDetailMessages = {
  id: message({ id: 'tillbook_app.priceDetail.label.id', defaultMessage: 'ID' }),
  interval: message({ id: 'tillbook_app.priceDetail.label.interval', defaultMessage: 'Interval' }),
  created: message({ id: 'tillbook_app.priceDetail.label.created', defaultMessage: 'Created' }),
  trial: message({ id: 'tillbook_app.priceDetail.label.trial', defaultMessage: 'Trial' }),
  subscribers: message({ id: 'tillbook_app.priceDetail.label.subscribers', defaultMessage: 'Subscribers' }),
  noSubscribers: message({ id: 'tillbook_app.priceDetail.noSubscribers', defaultMessage: 'No subscribers' }),
  failedToLoad: message({
    id: 'tillbook_app.priceDetail.failedToLoad',
    defaultMessage: 'Price failed to load',
  }),
} as const
