import { useAreEnablementsKnown, useEnablement } from '@/session/access/enablements'
import { PayoutDetail } from './detail/PayoutDetail'
import { PayoutDetailLegacy } from './olderDetail/PayoutDetailLegacy'

export function PayoutDetailScreen() {
  const hasNewBalances = useEnablement('BalancesPageUpgrade').isEnabled
  const hasNewDetail = useEnablement('PayoutDetailsPageUpgrade').isEnabled
  // At a start on this route the older detail would mount first, send its request and leave its header behind.
  if (!useAreEnablementsKnown()) return null
  return hasNewBalances && hasNewDetail ? <PayoutDetail /> : <PayoutDetailLegacy />
}
