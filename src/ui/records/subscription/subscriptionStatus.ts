/*
 * Maps a subscription's status and dates to a badge and to a longer description. The statuses
 * table gives the plain label and badge type; the functions first test for a scheduled
 * cancellation or a trial date, then fall back to that table, and an unknown status keeps its own
 * text with a neutral badge. Dates arrive in Unix seconds and are multiplied by 1000 for the
 * formatter.
 */
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject } from '@wisp/intl'
import type { SubscriptionFragment } from './subscriptionFragment.generated'
import { subscriptionMessages as messages } from './subscriptionMessages'

type BadgeState = Pick<SubscriptionFragment, 'status' | 'cancelAt'>
type State = BadgeState & Pick<SubscriptionFragment, 'cancelAtPeriodEnd' | 'currentPeriodEnd' | 'trialEnd'>

const statuses = {
  active: { type: 'positive', label: messages.active },
  canceled: { type: 'neutral', label: messages.canceled },
  trialing: { type: 'info', label: messages.trialing },
  paused: { type: 'neutral', label: messages.paused },
  past_due: { type: 'negative', label: messages.pastDue },
  unpaid: { type: 'negative', label: messages.unpaid },
  incomplete: { type: 'info', label: messages.incomplete },
  incomplete_expired: { type: 'info', label: messages.incompleteExpired },
} as const

/** An unknown status is shown as it is. */
export function getSubscriptionStatusLabel(status: string, intl: IntlObject): string {
  const known = lookUp(statuses, status)
  return known ? intl.formatMessage(known.label) : status
}

/** The badge text of a list row. Unlike the description, it ignores `cancelAtPeriodEnd`. */
export function getStatusBadgeLabel({ status, cancelAt }: BadgeState, intl: IntlObject): string | null {
  if (!status) return null
  // Only an active subscription shows its cancellation date here; a trialing one with cancelAt set
  // still reads "Trialing".
  if (status !== 'active' || !cancelAt) return getSubscriptionStatusLabel(status, intl)
  const date = intl.formatDateTime(cancelAt * 1000, { style: 'medium-month-day' })
  return intl.formatMessage(messages.cancelAt, { date })
}

export function getStatusBadgeType(subject: BadgeState | string | null): BadgeSpec['type'] {
  // A bare status string or null is accepted too, and then counts as having no cancellation date.
  const { status, cancelAt } =
    subject && typeof subject === 'object' ? subject : { status: subject, cancelAt: null }
  // Goes with the "Cancels …" label: an active subscription due to end is neutral, not positive.
  if (status === 'active' && cancelAt) return 'neutral'
  return lookUp(statuses, status)?.type ?? 'neutral'
}

/** The longer status text of the detail screen. */
export function getStatusDescription(subscription: State, intl: IntlObject): string {
  const { status, cancelAt, cancelAtPeriodEnd, currentPeriodEnd, trialEnd } = subscription
  const dated = (key: 'cancelAt' | 'trialEndsAt' | 'pausedTrialEndedAt', seconds: number) =>
    intl.formatMessage(messages[key], {
      date: intl.formatDateTime(seconds * 1000, { style: 'medium-year-month-day' }),
    })

  // Order matters from here on: an explicit cancelAt wins over the period end, and a trial that is
  // set to cancel tells its cancellation date before its trial end.
  if (status === 'active' && cancelAt) return dated('cancelAt', cancelAt)
  if (status === 'active' && cancelAtPeriodEnd && currentPeriodEnd) return dated('cancelAt', currentPeriodEnd)
  // cancelAt alone isn't enough during a trial: without cancelAtPeriodEnd, a known trial end gives
  // "Free trial ends …".
  if (status === 'trialing' && cancelAtPeriodEnd && cancelAt) return dated('cancelAt', cancelAt)
  if (status === 'trialing' && trialEnd) return dated('trialEndsAt', trialEnd)
  if (status === 'paused' && trialEnd) return dated('pausedTrialEndedAt', trialEnd)
  return getSubscriptionStatusLabel(status ?? '', intl)
}
