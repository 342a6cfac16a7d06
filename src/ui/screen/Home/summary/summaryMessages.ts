/*
 * Holds the texts of a summary that compares today's business with yesterday's: metric labels,
 * comparison captions, and texts for having no volume and for a failed load. `yesterday` needs an
 * `amount` and `sinceTime` a `time` when formatted; the rest take no values.
 */
import { message } from '@wisp/intl'

/**
 * Placeholders are matched by name, so renaming one here also means renaming the value passed at
 * formatting.
 */
export const summaryMessages = {
  grossVolume: message({
    id: 'tillbook_app.home.businessSummary.grossVolume',
    defaultMessage: 'Gross volume',
  }),
  payments: message({ id: 'tillbook_app.home.businessSummary.payments', defaultMessage: 'Payments' }),
  newCustomers: message({
    id: 'tillbook_app.home.businessSummary.newCustomers',
    defaultMessage: 'New customers',
  }),
  yesterday: message({
    id: 'tillbook_app.home.businessSummary.yesterday',
    defaultMessage: '{amount} yesterday',
  }),
  sinceThisTime: message({
    id: 'tillbook_app.home.businessSummary.sinceThisTime',
    defaultMessage: 'vs this time yesterday',
  }),
  sinceTime: message({
    id: 'tillbook_app.home.businessSummary.sinceTime',
    defaultMessage: 'vs {time} yesterday',
  }),
  noVolumeYet: message({
    id: 'tillbook_app.home.businessSummary.noVolumeYet',
    defaultMessage: 'Your payments will show up here',
  }),
  failed: message({
    id: 'tillbook_app.home.businessSummary.failed',
    defaultMessage: 'Could not be loaded. Tap to try again.',
  }),
}
