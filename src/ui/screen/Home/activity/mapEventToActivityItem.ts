/*
 * Turns one API event into the row the feed shows. The event's untyped object is first narrowed to
 * a plain record, and small helpers then read the amount, title key, detail, customer hints and
 * bank from it, each checking the types of the fields it uses. The title joins a formatted amount,
 * a message chosen by event type and a detail in brackets. A refund also needs the other loaded
 * events, because its own object only holds running totals.
 */
import { isPlainRecord } from '@/transport/http/json'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject } from '@wisp/intl'
import { formatDistance } from './activityDates'
import type { ActivityDetailParams, RecentActivityItem } from './RecentActivityItem'
import { eventTitles, recentActivityMessages } from './recentActivityMessages'
import type { RecentActivityQuery } from './useRecentActivityQuery.generated'

export type ActivityEvent = NonNullable<RecentActivityQuery['v1Events']>['data'][number]

type Money = { amount: number; currency: string }
type FormatMoney = (amount: number, currency: string) => string
/** An event's untyped object: a charge, a dispute, a payout… */
type Subject = Record<string, unknown>

/**
 * Maps an event to a feed row. Missing fields are left out, so it always returns a row. A refund's amount follows from
 * the other `loaded` events.
 */
export function mapEventToActivityItem(
  event: ActivityEvent,
  formatMoney: FormatMoney,
  formatMessage: IntlObject['formatMessage'],
  locale: string,
  now = Date.now(),
  loaded: readonly ActivityEvent[] = [],
): RecentActivityItem {
  const { id, type, created, customerEmail } = event
  const subject = subjectOf(event)
  const money = getMoney(subject)
  // `money` would be the whole charge here, so a refund gets its own amount for the title, while
  // `detailParams` still receives `money`.
  const shown = type === 'charge.refunded' ? getRefund(event, loaded) : money
  const amount = shown && formatMoney(shown.amount, shown.currency)
  const detail = getDetail(type, subject)

  const getTitle = () => {
    if (type === 'customer.subscription.trial_will_end') {
      const ending = formatMessage(recentActivityMessages.trialWillEnd)
      const end = subject['trial_end']
      // `trial_end` is in seconds and `now` in milliseconds. This is the one place that reads
      // `now`, so callers may pass 0 when no trial event is present.
      return typeof end === 'number' ? `${ending} ${formatDistance(end * 1000, now, locale)}` : ending
    }
    const message = lookUp(eventTitles, getTitleKey(type, subject))
    if (message) return formatMessage(message, { amount })
    // A type without a message shows its raw name, after the amount if there is one.
    return amount ? `${amount} ${type}` : type
  }
  const title = getTitle()

  return {
    id,
    objectId: textOrNull(subject[type === 'vigilo.early_fraud_warning.created' ? 'charge' : 'id']),
    detailParams: money ?? (type === 'customer.created' ? getCustomerHints(subject) : undefined),
    title: detail ? `${title} (${detail})` : title,
    subtitle: customerEmail || (type === 'payout.paid' || type === 'payout.failed' ? getBank(subject) : null),
    timestamp: created,
    eventType: type,
  }
}

const subjectOf = ({ data }: ActivityEvent): Subject => (isPlainRecord(data?.object) ? data.object : {})

const textOrNull = (value: unknown) => (typeof value === 'string' ? value : null)

function getTitleKey(type: string, { status }: Subject): string {
  // Other outcomes keep the plain type, and with it the neutral "Dispute closed" title.
  const isOver = type === 'charge.dispute.closed' && (status === 'won' || status === 'lost')
  return isOver ? `charge.dispute.${status}` : type
}

function getMoney({ amount, amount_due: due, currency }: Subject): Money | undefined {
  if (typeof currency !== 'string') return undefined
  // The type check, unlike a truthiness check, keeps an amount of 0 instead of falling through to
  // `amount_due`.
  const value = typeof amount === 'number' ? amount : due
  return typeof value === 'number' ? { amount: value, currency } : undefined
}

/**
 * A refund event carries the whole charge, with what has been refunded of it so far. The earlier refunds are subtracted;
 * while there may be some that are not loaded, the amount of a partial refund is unknown. Once everything is refunded,
 * it was nearly always in one go.
 */
function getRefund(event: ActivityEvent, loaded: readonly ActivityEvent[]): Money | undefined {
  const { id, created: paidAt, amount: paid, amount_refunded: total, currency } = subjectOf(event)
  if (typeof total !== 'number') return undefined
  // Running totals of the same charge, up to this event's time. The last filter drops the event
  // itself, and NaN from a missing total.
  const earlier = loaded
    .filter(({ type, created }) => type === 'charge.refunded' && created <= event.created)
    .map(subjectOf)
    .flatMap((charge) => (charge['id'] === id ? Number(charge['amount_refunded']) : []))
    .filter((amount) => amount < total)
  // An event at least as old as the payment shows that the loaded list reaches back to it, so no
  // earlier refund lies beyond its end.
  const isLoadedSincePayment = loaded.some(({ created }) => created <= Number(paidAt))
  if (earlier.length === 0 && !isLoadedSincePayment && total !== paid) return undefined
  // With totals of 1000 and then 3000, the second refund is 3000 - 1000 = 2000. The 0 covers a
  // first refund, where `earlier` is empty.
  return getMoney({ amount: total - Math.max(0, ...earlier), currency })
}

function getDetail(type: string, { reason, failure_message: failure, plan }: Subject): string | undefined {
  const details: Record<string, unknown> = {
    'charge.dispute.created': reason,
    'charge.dispute.closed': reason,
    'charge.failed': failure,
    'payout.failed': failure,
  }
  const ofPlan = type.startsWith('customer.subscription.') && isPlainRecord(plan)
  const detail = ofPlan ? textOrNull(plan['nickname']) || plan['name'] : lookUp(details, type)
  // An empty text becomes undefined too, so that the title doesn't end in "()".
  return textOrNull(detail) || undefined
}

function getCustomerHints({ name, email }: Subject): ActivityDetailParams | undefined {
  const hints = {
    ...(typeof name === 'string' && { name }),
    ...(typeof email === 'string' && { email }),
  }
  return Object.keys(hints).length > 0 ? hints : undefined
}

function getBank({ destination }: Subject): string | null {
  // Both bank name and last digits are required; otherwise the row has no subtitle.
  if (!isPlainRecord(destination)) return null
  const { bank_name: bank, last4 } = destination
  return typeof bank === 'string' && typeof last4 === 'string' ? `${bank} \u30FB ${last4}` : null
}
