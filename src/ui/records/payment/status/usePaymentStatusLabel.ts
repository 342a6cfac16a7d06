import { AppLogger } from '@/observability/AppLogger'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, useIntl } from '@wisp/intl'
import { type PaymentStatus, paymentStatusMessages } from './paymentStatusMessages'

/** Maps server statuses to the display status, where the two differ. */
export const paymentStatusAliases: Readonly<Record<string, PaymentStatus>> = {
  partial_refund: 'partially_refunded',
  partial_capture: 'partially_captured',
  requires_payment_method: 'incomplete',
  requires_confirmation: 'incomplete',
  requires_action: 'incomplete',
  requires_capture: 'uncaptured',
}

/** A status unknown to this version of the app is logged and shown as the server sent it. */
export function getPaymentStatusLabel(intl: IntlObject, status: string | null | undefined): string {
  const label = lookUp(paymentStatusMessages, lookUp(paymentStatusAliases, status) ?? status)
  if (label) return intl.formatMessage(label)
  AppLogger.error(`Unknown payment status: ${status}`)
  return status ?? ''
}

export const usePaymentStatusLabel = (status: string | null | undefined): string =>
  getPaymentStatusLabel(useIntl(), status)
