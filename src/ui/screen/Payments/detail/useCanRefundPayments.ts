import { useEnablement } from '@/session/access/enablements'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'

/** Whether this person may refund anything here. Only a plain no of the business's settings counts as one. */
export function useCanRefundPayments(): boolean {
  const { full_permission_set: rights, payment_permissions: permissions } = useCurrentAccount()
  const isOffered = useEnablement('ComposeRefundScreen').isEnabled
  const isAllowed = rights?.includes('charge_refund') ?? false
  return isOffered && isAllowed && permissions?.refund_creation_enabled !== false
}
