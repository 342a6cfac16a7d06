import { useEffect } from 'react'
import { SendMoneyFlowProvider } from '@/money-management'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import { RedirectTo } from '@/navigation/RedirectTo'
import { AppLogger } from '@/observability/AppLogger'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { UpdateRequiredScreen } from '@/transport/http/UpdateRequiredScreen'
import { SendMoneyFlowNavigator } from './SendMoneyFlowNavigator'
import { BALANCES_PATH, closeSendMoneyFlow } from './sendMoneyRoutes'

export function SendMoneyFlowLayout() {
  const { hasLoaded } = useFeatureFlagV2()
  const isEnabled = useHasFeatureFlag('ivro_mobile_holdra_send_enabled')
  const needsUpdate = useHasFeatureFlag('ivro_mobile_disable_send_money_for_app_update')
  if (hasLoaded && !isEnabled) return <NotEnabled />
  return (
    <LumoRootStackWrapper>
      {hasLoaded && needsUpdate ? (
        <UpdateRequiredScreen onClose={closeSendMoneyFlow} />
      ) : (
        <SendMoneyFlowProvider>
          <SendMoneyFlowNavigator />
        </SendMoneyFlowProvider>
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
