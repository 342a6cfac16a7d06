/*
 * Derives one display status from an invoice's fields and turns it into a badge or a plain label.
 * The checks run from final states to open ones and the first match wins, so moving one changes
 * results. The badge table is also the source of the status type, which ties each status to its
 * look.
 */
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import type { IntlObject } from '@wisp/intl'
import type { InvoiceRowFragment } from './invoiceRowFragment.generated'
import { invoiceStatusMessages as messages } from './invoiceStatusMessages'

/**
 * Partial, so each check must cope with missing fields.
 */
export type InvoiceState = Partial<InvoiceRowFragment>

/**
 * The keys define `FullInvoiceStatus`, so a new status starts with an entry here. Null means that
 * the status has no badge.
 */
const badges = {
  void: { type: 'neutral', label: messages.void },
  partially_paid_with_forgiveness: null,
  paid: { type: 'positive', label: messages.paid },
  partially_paid: { type: 'info', label: messages.partiallyPaid },
  payment_pending: { type: 'neutral', label: messages.pending },
  unscheduled_draft: { type: 'neutral', label: messages.draft },
  scheduled_draft: { type: 'neutral', label: messages.draft },
  forgiven: { type: 'neutral', label: messages.uncollectible },
  non_sub_payment_scheduled: { type: 'neutral', label: messages.scheduled },
  past_due: { type: 'negative', label: messages.pastDue },
  open: { type: 'info', label: messages.open },
  payment_scheduled: { type: 'info', label: messages.open },
  retrying: { type: 'negative', label: messages.retrying },
  payment_failed: { type: 'negative', label: messages.paymentFailed },
} as const

export type FullInvoiceStatus = keyof typeof badges

/** The status that the app shows, finer than the API's five. The order of the checks matters. */
export function getFullInvoiceStatus(invoice: InvoiceState, now = new Date()): FullInvoiceStatus {
  const { status, amountPaid, amountRemaining, sendNextConfirmationReminderAt: reminderAt } = invoice
  // `Number` turns null into 0 and undefined into NaN, and both fail the comparison. 500 paid with
  // 200 remaining is partly paid; 500 with 0 is not.
  const isPartlyPaid = Number(amountPaid) > 0 && Number(amountRemaining) > 0
  // The reminder time is in seconds, hence the factor of 1000. A missing one compares as false.
  const awaitsReminder = Number(reminderAt) * 1000 > Date.now()
  const isSent = invoice.collectionMethod === 'send_invoice'

  if (status === 'void') return 'void'
  if (invoice.paid) return isPartlyPaid ? 'partially_paid_with_forgiveness' : 'paid'
  // Stands before the draft check, so a draft with a pending payment reads `payment_pending`.
  // While a reminder is still ahead, the later checks decide instead.
  if (invoice.paymentPending && !awaitsReminder) return 'payment_pending'
  if (status === 'draft') return invoice.autoAdvance ? 'scheduled_draft' : 'unscheduled_draft'
  if (status === 'uncollectible') return 'forgiven'
  if (invoice.scheduledPayment) return 'non_sub_payment_scheduled'
  // Due dates are in seconds, `getTime` in milliseconds. This precedes the partial check, so a
  // sent invoice with 500 of 700 paid is `past_due` once its date has passed.
  if (isSent && isOverdue(invoice, now.getTime() / 1000)) return 'past_due'
  if (invoice.hasPartialPayments && status === 'open' && isPartlyPaid) return 'partially_paid'
  if (isSent) return 'open'
  // Sent invoices have all returned by now. With no attempt made, the charge is still to come; a
  // next attempt means retries go on; otherwise a slow method may still settle, or the payment has
  // failed.
  if (!invoice.attempted) return 'payment_scheduled'
  if (invoice.subscriptionStatus === 'incomplete') return 'open'
  if (invoice.nextPaymentAttempt) return 'retrying'
  return awaitsSlowPayment(invoice) ? 'payment_pending' : 'payment_failed'
}

/** Instalments, if any, replace the invoice's own due date. Without a due date nothing is overdue. */
function isOverdue({ amountsDue, dueDate }: InvoiceState, now: number): boolean {
  // An empty list counts as no instalments. If all instalments are paid, the filter leaves nothing
  // and the invoice is not overdue, whatever its own date says.
  const dueDates = amountsDue?.length
    ? amountsDue.filter(({ status }) => status !== 'paid').map((instalment) => instalment.dueDate)
    : [dueDate]
  // The comparison is strict: with `now` at 1000, a date of 999 is overdue and 1000 is not.
  return dueDates.some((date) => typeof date === 'number' && date < now)
}

/** Vouchers and bank debits take days to settle. */
const slowMethods = new Set([
  'boleto',
  'ach_debit',
  'acss_debit',
  'au_becs_debit',
  'bacs_debit',
  'nz_bank_account',
  'sepa_debit',
  'us_bank_account',
])

function awaitsSlowPayment({ paymentIntent, paymentPending, finalizedPaymentMethodTypes }: InvoiceState) {
  // This next action is enough by itself, even when `paymentPending` is not set.
  if (paymentIntent?.nextAction?.type === 'boleto_display_details') return true
  return Boolean(paymentPending && finalizedPaymentMethodTypes?.some((type) => slowMethods.has(type)))
}

export function getInvoiceBadge(status: FullInvoiceStatus, intl: IntlObject): BadgeSpec | null {
  const badge = badges[status]
  return badge && { type: badge.type, label: intl.formatMessage(badge.label) }
}

/**
 * Null when the status has no badge, as for `partially_paid_with_forgiveness`.
 */
export const getLocalizedInvoiceStatus = (
  invoice: InvoiceState,
  intl: IntlObject,
  now?: Date,
): string | null => getInvoiceBadge(getFullInvoiceStatus(invoice, now), intl)?.label ?? null

/** Whether it is the preview of an invoice that does not exist yet. */
export const isUpcomingInvoice = (
  invoice: { __typename?: string; id?: string | null } | null | undefined,
): boolean =>
  invoice?.__typename === 'OpenapiUpcomingInvoice' || Boolean(invoice?.id?.startsWith('upcoming_'))
