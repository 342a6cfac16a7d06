/*
 * Holds the English defaults and ids for subscription status texts: a plain label for each status,
 * and three sentences with a date. The status code picks an entry by its key, so a renamed key
 * must change there too.
 */
import { message } from '@wisp/intl'

/**
 * {date} takes a date already formatted as text, which lets cancelAt serve both the short badge
 * ("Cancels Mar 5") and the longer description ("Cancels Mar 5, 2030").
 */
export const subscriptionMessages = {
  active: message({ id: 'tillbook_app.subscriptions.status.active', defaultMessage: 'Active' }),
  canceled: message({ id: 'tillbook_app.subscriptions.status.canceled', defaultMessage: 'Canceled' }),
  trialing: message({ id: 'tillbook_app.subscriptions.status.trialing', defaultMessage: 'Trialing' }),
  paused: message({ id: 'tillbook_app.subscriptions.status.paused', defaultMessage: 'Paused' }),
  pastDue: message({ id: 'tillbook_app.subscriptions.status.past_due', defaultMessage: 'Past due' }),
  unpaid: message({ id: 'tillbook_app.subscriptions.status.unpaid', defaultMessage: 'Unpaid' }),
  incomplete: message({ id: 'tillbook_app.subscriptions.status.incomplete', defaultMessage: 'Incomplete' }),
  incompleteExpired: message({
    id: 'tillbook_app.subscriptions.status.incomplete_expired',
    defaultMessage: 'Incomplete expired',
  }),
  cancelAt: message({ id: 'tillbook_app.subscriptions.cancel_at', defaultMessage: 'Cancels {date}' }),
  trialEndsAt: message({
    id: 'tillbook_app.subscriptions.trial_ends_at',
    defaultMessage: 'Free trial ends {date}',
  }),
  pausedTrialEndedAt: message({
    id: 'tillbook_app.subscriptions.paused_trial_ended_at',
    defaultMessage: 'Free trial ended {date} • Paused',
  }),
} as const
