/*
 * Loads a payment from its id and reduces the result to one shape, whichever kind of record the id
 * names. usePayment derives the kind from the id's prefix, skips the queries for other kinds and
 * returns the records with the active query's loading and error state. The other two functions
 * take that result and derive a load state and an amount from it.
 */
import { extractErrorCode } from '@/transport/errors/apiErrors'
import usePaymentIntentQuery from '@/ui/records/payment/queries/usePaymentIntentQuery'
import useChargeQuery from '../queries/useChargeQuery'
import usePaymentDetailCrateoPagePaymentRecordQuery from '../queries/usePaymentDetailCrateoPagePaymentRecordQuery'
import { getPaymentType } from './paymentRules'

/** Loads a payment by id. Only the query for that id's kind of record runs. */
export function usePayment(id: string) {
  const type = getPaymentType(id)
  const options = {
    component: 'PaymentDetail',
    // Shows cached data immediately and refetches, since the payment may have changed.
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    expectedErrors: ['resource_missing'],
  } as const
  const intentQuery = usePaymentIntentQuery({
    ...options,
    variables: { input: { intent: id } },
    skip: type !== 'paymentIntent',
  })
  const directQuery = useChargeQuery({
    ...options,
    variables: { input: { charge: id } },
    skip: type !== 'charge',
  })
  const recordQuery = usePaymentDetailCrateoPagePaymentRecordQuery({
    ...options,
    variables: { input: { id } },
    skip: type !== 'paymentRecord',
  })
  // An id of unknown kind falls back to the intent query, which is skipped for it; isKnownKind
  // then tells the load state that nothing can be found.
  const query = { paymentIntent: intentQuery, charge: directQuery, paymentRecord: recordQuery }[
    type ?? 'paymentIntent'
  ]
  const paymentIntent = intentQuery.data?.v1PaymentIntentsIntent ?? null
  const directCharge = directQuery.data?.v1ChargesCharge ?? null
  return {
    paymentIntent,
    charge: paymentIntent?.latestCharge ?? directCharge,
    paymentRecord: recordQuery.data?.v1PaymentRecordsId ?? null,
    customer: (paymentIntent ?? directCharge)?.customer ?? null,
    invoice: (paymentIntent ?? directCharge)?.invoice ?? null,
    isKnownKind: type !== null,
    loading: query.loading,
    error: query.error,
    queries: [query],
  }
}

export type Payment = ReturnType<typeof usePayment>

export type PaymentLoadState = 'loading' | 'loaded' | 'missing' | 'failed'

/** A loaded payment stays "loaded", even during a refetch or after a failed one. */
export function getPaymentLoadState({
  paymentIntent,
  charge,
  paymentRecord,
  isKnownKind,
  loading,
  error,
}: Payment): PaymentLoadState {
  if (paymentIntent ?? charge ?? paymentRecord) return 'loaded'
  if (loading) return 'loading'
  // Reached only with no record and no request running. An unknown kind, an empty answer without
  // an error and the code 'resource_missing' all mean missing; other errors mean failed.
  return !isKnownKind || !error || extractErrorCode(error) === 'resource_missing' ? 'missing' : 'failed'
}

/** The requested amount, regardless of the payment's outcome. */
export function getPaymentAmount({
  paymentIntent,
  charge,
  paymentRecord,
}: Pick<Payment, 'paymentIntent' | 'charge' | 'paymentRecord'>): { amount?: number; currency?: string } {
  const payment = paymentIntent ?? charge
  if (payment) return { amount: payment.amount, currency: payment.currency }
  // Without any record both fields stay undefined, so callers must handle a missing amount.
  const { value, currency } = paymentRecord?.amountRequested ?? {}
  return { amount: value, currency }
}
