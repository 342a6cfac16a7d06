import { useSessionData } from '@/session/records/useSession'

export type SendReceiptParams = { paymentType: 'charge' | 'paymentIntent'; paymentId: string }

type Id = string | null | undefined

/** The record to send a receipt for; null if the payment has no receipt or the user lacks the permission. */
export function getSendReceiptParams(
  rights: readonly string[],
  receiptUrl: Id,
  chargeId: Id,
  paymentIntentId: Id,
): SendReceiptParams | null {
  if (!receiptUrl) return null
  if (rights.includes('resend_email_receipt') && chargeId) {
    return { paymentType: 'charge', paymentId: chargeId }
  }
  if (rights.includes('payment_intent_write') && paymentIntentId) {
    return { paymentType: 'paymentIntent', paymentId: paymentIntentId }
  }
  return null
}

export function useSendReceiptParams(receiptUrl: Id, chargeId: Id, paymentIntentId: Id) {
  const rights = useSessionData().sessionInfo?.account.full_permission_set ?? []
  return getSendReceiptParams(rights, receiptUrl, chargeId, paymentIntentId)
}
