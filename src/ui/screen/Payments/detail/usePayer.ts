/*
 * Works out who paid, from the customer on the payment, the customer id on a payment record, or a
 * guest lookup. All three queries are declared on each render, as hooks require, and their skip
 * flags decide which of them send a request.
 */
import useCustomerQuery from '@/ui/records/customer/queries/useCustomerQuery'
import useGuestCustomerQuery from '@/ui/records/customer/queries/useGuestCustomerQuery'
import useGuestCustomerForPaymentQuery from '../queries/useGuestCustomerForPaymentQuery'
import type { Payment } from './usePayment'

const component = 'PaymentDetail'

/** Loads the payment's customer or guest. Skips the requests when the payer is already known. */
export function usePayer({ paymentIntent, charge, paymentRecord, customer }: Payment, guestId?: string) {
  const details = paymentRecord?.customerDetails
  const customerId = details?.customer ?? ''
  const recordQuery = useCustomerQuery({
    component,
    variables: { input: { customer: customerId } },
    skip: !customerId,
  })
  const guestQuery = useGuestCustomerQuery({
    component,
    variables: { input: { guest_customer: guestId ?? '' } },
    skip: !guestId,
  })
  // While the payment is still loading there is neither an intent nor a charge, so this is false
  // and the guest lookup waits until it has an id to send.
  const isWithoutCustomer = Boolean(paymentIntent ?? charge) && !customer
  const guestOfPaymentQuery = useGuestCustomerForPaymentQuery({
    component,
    variables: paymentIntent ? { payment_intent: paymentIntent.id } : { charge: charge?.id },
    skip: Boolean(guestId) || !isWithoutCustomer,
  })
  // A guest found by the given id comes before one found through the payment.
  const guest =
    guestQuery.data?.v1GuestCustomersGuestCustomer ?? guestOfPaymentQuery.data?.ajaxGuestCustomerForPayment
  return {
    customer: customer ?? recordQuery.data?.v1CustomersCustomer ?? null,
    guestCustomer: guest ?? null,
    /** All that is known of a payer who is neither a customer nor a guest. */
    contact: details && !customerId && (details.name || details.email) ? details : null,
    isLoadingGuest: guestQuery.loading || guestOfPaymentQuery.loading,
  }
}

export type Payer = ReturnType<typeof usePayer>
