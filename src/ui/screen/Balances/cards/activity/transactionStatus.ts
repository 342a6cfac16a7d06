/*
 * Maps the status of a card transaction to its text and to the colour variant of its label. Both
 * tables have the same keys, so one status serves for both lookups.
 */
import { message } from '@wisp/intl'
import type { BadgeVariant } from '@/ui/kit/composable/Badge'

/** By the status of a card transaction's flow. */
export const statusMessages = {
  canceled: message({
    id: 'tillbook_app.balances.cards.transaction.status.canceled',
    defaultMessage: 'Canceled',
  }),
  failed: message({ id: 'tillbook_app.balances.cards.transaction.status.failed', defaultMessage: 'Failed' }),
  pending: message({
    id: 'tillbook_app.balances.cards.transaction.status.pending',
    defaultMessage: 'Pending',
  }),
  processing: message({
    id: 'tillbook_app.balances.cards.transaction.status.processing',
    defaultMessage: 'Processing',
  }),
  succeeded: message({
    id: 'tillbook_app.balances.cards.transaction.status.succeeded',
    defaultMessage: 'Succeeded',
  }),
  scheduled: message({
    id: 'tillbook_app.balances.cards.transaction.status.scheduled',
    defaultMessage: 'Scheduled',
  }),
}

/**
 * Keyed by statusMessages, so a status added there without a variant here does not compile.
 * Pending, processing and scheduled share the default variant because none of them is an outcome
 * yet.
 */
export const statusLabelVariant: Readonly<Record<keyof typeof statusMessages, BadgeVariant>> = {
  canceled: 'negative',
  failed: 'negative',
  pending: 'default',
  processing: 'default',
  succeeded: 'positive',
  scheduled: 'default',
}
