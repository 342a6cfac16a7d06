import { showFlowResult } from '@/navigation/showFlowResult'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import { checkPermissions } from '@wisp/data'
import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'
import { TransferReview } from './TransferReview'

const narrow = (token: CapabilityToken) => ({
  v2TransferToken: checkPermissions(token, { Mutation_v2CreateOutboundTransfer: true }),
  payoutToken: checkPermissions(token, { Mutation_v1Payouts: true }),
  v2V1BalanceTransferToken: checkPermissions(token, { Mutation_v1Topups: true }),
})

/** The review of everything but conversions. */
export function ReviewContent({ token }: { token: CapabilityToken }) {
  const refetchBalances = useRefetchBalancesOverviewData()
  const isAllowed = Object.values(narrow(token)).some(Boolean)
  // A phone that stays offline gets a token without permissions. The review must outlast it: it holds the request that
  // may already have moved the money.
  const { payoutToken, ...tokens } = narrow(useLastGoodValue(!isAllowed, token))
  if (!payoutToken && !tokens.v2TransferToken && !tokens.v2V1BalanceTransferToken) {
    throw new Error('[TransferFlow] No mutation token found for review step')
  }
  return (
    <TransferReview
      {...tokens}
      v1PayoutToken={payoutToken}
      v1V2BalanceTransferToken={payoutToken}
      onSuccess={() => {
        void refetchBalances()
        showFlowResult('/transferFlow/success')
      }}
      onError={() => showFlowResult('/transferFlow/failure')}
      onOutcomeUnknown={() => void refetchBalances()}
    />
  )
}
