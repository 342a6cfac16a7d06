import { useEffect } from 'react'
import { FlowFailure } from '@/navigation/FlowFailure'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useFlowParam } from '@/navigation/useFlowParam'
import { AppErrorBoundary } from '@/observability/AppErrorBoundary'
import { AppLogger } from '@/observability/AppLogger'
import { useHasGate } from '@/session/access/Gates'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { checkType } from '@/transport/tokens/tokenFields'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { checkPermissions } from '@wisp/data'
import { TransferFlowLayoutContent } from './TransferFlowLayoutContent'

const neededPermissions = {
  Query_v2ListPayoutMethods: true,
  Query_v2ListFinancialAccounts: true,
  Query_v2ListUsBankAccounts: true,
  Query_v1BalanceSummary: true,
} as const

export function TransferFlowLayout() {
  const { hasLoaded } = useFeatureFlagV2()
  const hasFlag = useHasFeatureFlag('ivro_mobile_transfer_convert_enabled')
  const hasGate = useHasGate('ivro_mobile_transfer_convert_cohort')
  const isConversion = useFlowParam('flow') === 'currency-conversion'
  if (hasLoaded && !hasFlag && !hasGate) return <LeaveClosedFlow />
  return (
    <LumoRootStackWrapper>
      <AppErrorBoundary uuid="4LB1TG00" fallback={<FlowFailure />}>
        <WithMobileToken>
          {(token) => {
            const accountToken = checkType(token, 'ACCOUNT')
            const listToken = accountToken && checkPermissions(accountToken, neededPermissions)
            if (!listToken) return <ContentErrorView />
            return <TransferFlowLayoutContent token={listToken} isConversion={isConversion} />
          }}
        </WithMobileToken>
      </AppErrorBoundary>
    </LumoRootStackWrapper>
  )
}

function LeaveClosedFlow() {
  useEffect(() => {
    AppLogger.warn('Transfer flow is not enabled for this user, redirecting to balances page')
  }, [])
  return <RedirectTo path="/balances" />
}
