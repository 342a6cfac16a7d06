import { createContext, useContext } from 'react'
import type { RefundIntent, RefundOperation } from './RefundIntent'

export type RefundOperationValue = {
  operation?: RefundOperation
  /** Does nothing while another refund is on its way. */
  submit: (intent: RefundIntent) => void
  /** The failed refund once more, as the same request: if it took effect before, it does not do so again. */
  retry: () => void
  /** The person has seen how it ended. */
  acknowledge: () => void
  /** Nobody knows yet how much of these is left to refund: wait before offering more. */
  unreadCharges: readonly string[]
  /** Something happened to a charge of which the app does not know the end. */
  readAgain: (chargeId: string) => void
}

export const RefundOperationContext = createContext<RefundOperationValue | null>(null)

export function useRefundOperation(): RefundOperationValue {
  const value = useContext(RefundOperationContext)
  if (!value) throw new Error('useRefundOperation must be used within RefundOperationProvider')
  return value
}
