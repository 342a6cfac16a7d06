import { useEnablement } from '@/session/access/enablements'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'

/** Whether the user may refund payments. The account's setting blocks refunds only when explicitly false. */
export function useCanRefundPayments(): boolean {
  const { full_permission_set: rights, payment_permissions: permissions } = useCurrentAccount()
  const isOffered = useEnablement('ComposeRefundScreen').isEnabled
  const isAllowed = rights?.includes('charge_refund') ?? false
  return isOffered && isAllowed && permissions?.refund_creation_enabled !== false
}
