/*
 * Takes the payment intent first, then the charge, then the payment record, whose amount is
 * nested. With none of them, both fields are undefined.
 */
import type { Payment } from './usePayment'

/** What was asked for, whatever came of it. */
export function getPaymentAmount({
  paymentIntent,
  charge,
  paymentRecord,
}: Pick<Payment, 'paymentIntent' | 'charge' | 'paymentRecord'>): { amount?: number; currency?: string } {
  const payment = paymentIntent ?? charge
  if (payment) return { amount: payment.amount, currency: payment.currency }
  const { value, currency } = paymentRecord?.amountRequested ?? {}
  return { amount: value, currency }
}
