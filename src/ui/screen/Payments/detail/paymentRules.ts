import type { PaymentCharge } from '@/ui/records/payment/queries/paymentTypes'

type PaymentIntent = { id: string; customer: object | null }

/** A deleted customer still counts as the payment's customer and cannot be replaced. */
export const canAssignPaymentIntentCustomer = (
  paymentIntent: PaymentIntent | null | undefined,
  isAllowed: boolean,
  isWithoutGuest: boolean,
  isBlocked = false,
): boolean =>
  Boolean(paymentIntent?.id.startsWith('pi_')) &&
  paymentIntent?.customer === null &&
  isAllowed &&
  isWithoutGuest &&
  !isBlocked

/** Whether any part of a charge can still be refunded. A flag that the server omits does not block it. */
export function canRefund(charge: PaymentCharge | null | undefined): boolean {
  if (charge?.status !== 'succeeded') return false
  if (charge.refunded && (charge.amountRefunded ?? 0) >= (charge.amount ?? 0)) return false
  if (charge.disputed || charge.fraudDetails?.zorvakReport === 'fraudulent') return false
  return charge.refundable !== false && charge.dispute?.isChargeRefundable !== false
}

/** The kind of record that an id refers to, which only its prefix reveals. */
export function getPaymentType(id: string): 'paymentIntent' | 'charge' | 'paymentRecord' | null {
  if (id.startsWith('pi_')) return 'paymentIntent'
  if (id.startsWith('ch_') || id.startsWith('py_')) return 'charge'
  return id.startsWith('pr_') ? 'paymentRecord' : null
}

type ExpandedInvoice = { id: string; total: number; currency: string; created: number }

/** An invoice that the server didn't expand is only an id. */
export function isExpandedInvoice<Invoice>(value: Invoice): value is Invoice & ExpandedInvoice {
  if (typeof value !== 'object' || value === null) return false
  const { id, total, currency, created } = value as Partial<Record<keyof ExpandedInvoice, unknown>>
  return (
    typeof id === 'string' &&
    typeof total === 'number' &&
    typeof currency === 'string' &&
    typeof created === 'number'
  )
}
