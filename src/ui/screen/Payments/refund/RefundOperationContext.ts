import { createContext, useContext } from 'react'
import type { RefundIntent, RefundOperation } from './RefundIntent'

export type RefundOperationValue = {
  operation?: RefundOperation
  /** Does nothing while another refund is in flight. */
  submit: (intent: RefundIntent) => void
  /** Sends the failed refund again. It cannot take effect twice. */
  retry: () => void
  /** Clears the operation once the user has seen its outcome. */
  acknowledge: () => void
  /** Ids of charges whose refundable amount is unknown until they are refetched. Offer no refund for these. */
  unreadCharges: readonly string[]
  /** Marks a charge as unread and refetches it. Call it when a refund's outcome is unknown. */
  readAgain: (chargeId: string) => void
}

export const RefundOperationContext = createContext<RefundOperationValue | null>(null)

export function useRefundOperation(): RefundOperationValue {
  const value = useContext(RefundOperationContext)
  if (!value) throw new Error('useRefundOperation must be used within RefundOperationProvider')
  return value
}
