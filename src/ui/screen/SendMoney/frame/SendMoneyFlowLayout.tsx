/*
 * Decides whether the flow for sending money is shown, replaced by a request to update, or left
 * for the balances. The flow's state is provided around the navigator, so its steps share it.
 */
import { usePathname } from 'expo-router'
import { useEffect } from 'react'
import { SendMoneyFlowProvider } from '@/money-management'
import { RedirectTo } from '@/navigation/RedirectTo'
import { AppLogger } from '@/observability/AppLogger'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useIsFlowOpen } from '@/session/access/useIsFlowOpen'
import { UpdateRequiredScreen } from '@/ui/flow/UpdateRequiredScreen'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { SendMoneyFlowNavigator } from './SendMoneyFlowNavigator'
import { BALANCES_PATH, closeSendMoneyFlow } from './sendMoneyRoutes'

export function SendMoneyFlowLayout() {
  const isEnabled = useHasFeatureFlag('ivro_mobile_holdra_send_enabled')
  const needsUpdate = useHasFeatureFlag('ivro_mobile_disable_send_money_for_app_update')
  // "/sendMoneyFlow/review" matches and "/sendMoneyFlow/payoutDetails" does not: from the review
  // on, a flag that changes must not take the flow away.
  const canMoneyBeMoving = /\/(review|result|cancelPayout)$/.test(usePathname())
  const isOpen = useIsFlowOpen(isEnabled && !needsUpdate, canMoneyBeMoving)
  // Comes before the update screen, so a user without the feature is sent away even if an update
  // is needed.
  if (!isOpen && !isEnabled) return <NotEnabled />
  return (
    <LumoRootStackWrapper>
      {isOpen ? (
        <SendMoneyFlowProvider>
          <SendMoneyFlowNavigator />
        </SendMoneyFlowProvider>
      ) : (
        <UpdateRequiredScreen onClose={closeSendMoneyFlow} />
      )}
    </LumoRootStackWrapper>
  )
}

function NotEnabled() {
  useEffect(
    () => AppLogger.warn('Holdra Send Money Flow is not enabled for this user, redirecting to balances page'),
    [],
  )
  return <RedirectTo path={BALANCES_PATH} />
}
