/*
 * Builds the label and value pairs of a subscription's detail card and hands them to
 * `toDetailRows` in display order. Times arrive in seconds and are multiplied by 1000 for the
 * formatter, so 1600000000 becomes 1600000000000 milliseconds, a day in September 2020. Where a
 * value is missing, the pair carries a falsy value in its place instead of a formatted one.
 */
import type { DetailRowSpec } from '@/ui/detail/CardDetailRow'
import { toDetailRows } from '@/ui/detail/toDetailRows'
import type { CreatePreviewInvoiceMutation } from '@/ui/records/invoice/useCreatePreviewInvoiceMutation.generated'
import { getStatusDescription } from '@/ui/records/subscription/subscriptionStatus'
import type { IntlObject } from '@wisp/intl'
import { subscriptionDetailMessages as messages } from './subscriptionDetailMessages'
import type { Subscription } from './subscriptionItemTexts'

export function getSubscriptionRows(
  intl: IntlObject,
  subscription: Subscription,
  nextInvoice: CreatePreviewInvoiceMutation['v1InvoicesCreatePreview'] | undefined,
): DetailRowSpec[] {
  const { id, created, startDate, currentPeriodStart, currentPeriodEnd, cancelAt } = subscription
  const formatDate = (seconds: number) =>
    intl.formatDateTime(seconds * 1000, { style: 'medium-year-month-day' })

  // Formatted before the rows, because the ending row compares its date with this text.
  const status = getStatusDescription(subscription, intl)
  const ending = cancelAt && formatDate(cancelAt)
  // Needs both bounds; with one missing, no half-open period is shown.
  const period = currentPeriodStart &&
    currentPeriodEnd && { start: formatDate(currentPeriodStart), end: formatDate(currentPeriodEnd) }
  // Hangs on the payment date alone: an invoice with an amount but no planned attempt gives no
  // value.
  const next = nextInvoice?.nextPaymentAttempt && {
    amount: intl.formatCurrency(nextInvoice.amountDue, { currency: nextInvoice.currency }),
    date: formatDate(nextInvoice.nextPaymentAttempt),
  }
  return toDetailRows(intl, [
    [messages.status, status],
    // The status of an active subscription says it already.
    [messages.ending, ending && !status.includes(ending) && ending],
    [messages.next, next && intl.formatMessage(messages.nextValue, next)],
    [messages.period, period && intl.formatMessage(messages.periodValue, period)],
    [messages.started, startDate && formatDate(startDate)],
    [messages.created, intl.formatDateTime(created * 1000, { style: 'medium-year?-month-day-time' })],
    [messages.id, id],
  ])
}
