/*
 * Chooses between two payout detail screens: the newer one renders when both enablements are on,
 * and the legacy one in the remaining cases.
 */
import { useEnablement } from '@/session/access/enablements'
import { PayoutDetail } from './detail/PayoutDetail'
import { PayoutDetailLegacy } from './olderDetail/PayoutDetailLegacy'

export function PayoutDetailScreen() {
  const hasNewBalances = useEnablement('BalancesPageUpgrade').isEnabled
  const hasNewDetail = useEnablement('PayoutDetailsPageUpgrade').isEnabled
  return hasNewBalances && hasNewDetail ? <PayoutDetail /> : <PayoutDetailLegacy />
}
