/*
 * Decides whether the transfer flow may be shown, and with which token. Control passes from the
 * feature check to the error boundary, then to the token and its permissions, and ends at the
 * flow's content. A closed flow leads to the balances, and a token without the needed rights leads
 * to a notice.
 */
import { useEffect } from 'react'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useFlowParam } from '@/navigation/useFlowParam'
import { AppErrorBoundary } from '@/observability/AppErrorBoundary'
import { AppLogger } from '@/observability/AppLogger'
import { useHasGate } from '@/session/access/Gates'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useIsFlowOpen } from '@/session/access/useIsFlowOpen'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkType } from '@/transport/tokens/tokenFields'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { FlowFailure } from '@/ui/flow/FlowFailure'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { NoAccessView } from '@/ui/money/NoAccessView'
import { checkPermissions } from '@wisp/data'
import { TransferFlowLayoutContent } from './TransferFlowLayoutContent'

/**
 * Only reading rights are asked for, the ones behind the lists of accounts and balances. Rights to
 * move money aren't checked here.
 */
const neededPermissions = {
  Query_v2ListPayoutMethods: true,
  Query_v2ListFinancialAccounts: true,
  Query_v2ListUsBankAccounts: true,
  Query_v1BalanceSummary: true,
} as const

export function TransferFlowLayout() {
  const hasFlag = useHasFeatureFlag('ivro_mobile_transfer_convert_enabled')
  const hasGate = useHasGate('ivro_mobile_transfer_convert_cohort')
  // The flag or the gate is enough. Their result goes through a hook and isn't used directly,
  // because a flag switched off midway must not throw the user out of an open flow.
  const isOpen = useIsFlowOpen(hasFlag || hasGate)
  const isConversion = useFlowParam('flow') === 'currency-conversion'
  if (!isOpen) return <LeaveClosedFlow />
  // The key joins the token's ID and its live mode. If either changes, the flow is mounted anew,
  // and neither typed values nor the last good token carry over. A renewed token with the same two
  // values keeps the state.
  return (
    <LumoRootStackWrapper>
      <AppErrorBoundary uuid="4LB1TG00" fallback={<FlowFailure />}>
        <WithMobileToken>
          {(token) => (
            <FlowWithToken
              key={`${token.ID} ${token.LIVE_MODE}`}
              token={checkType(token, 'ACCOUNT')}
              isConversion={isConversion}
            />
          )}
        </WithMobileToken>
      </AppErrorBoundary>
    </LumoRootStackWrapper>
  )
}

function FlowWithToken({
  token,
  isConversion,
}: {
  token: CapabilityToken | undefined
  isConversion: boolean
}) {
  const currentToken = checkPermissions(token, neededPermissions)
  // A phone that stays offline gets a token without permissions. The flow must outlast it: its review may hold a request
  // whose answer was lost.
  const listToken = useLastGoodValue(!currentToken, currentToken)
  // Shown only if no token so far had the permissions. The view gets the token as it came, since
  // the checked one is empty here.
  if (!listToken) return <NoAccessView token={token} />
  return <TransferFlowLayoutContent token={listToken} isConversion={isConversion} />
}

function LeaveClosedFlow() {
  // The empty dependency list logs the warning once per mount, however often the redirect renders.
  useEffect(() => {
    AppLogger.warn('Transfer flow is not enabled for this user, redirecting to balances page')
  }, [])
  return <RedirectTo path="/balances" />
}
