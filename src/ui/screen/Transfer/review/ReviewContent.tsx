import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useFlow } from '@/navigation/useFlow'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import { checkPermissions } from '@wisp/data'
import { TransferReview } from './TransferReview'

const narrow = (token: CapabilityToken) => ({
  v2TransferToken: checkPermissions(token, { Mutation_v2CreateOutboundTransfer: true }),
  payoutToken: checkPermissions(token, { Mutation_v1Payouts: true }),
  v2V1BalanceTransferToken: checkPermissions(token, { Mutation_v1Topups: true }),
})

/** The review of everything but conversions. */
export function ReviewContent({ token }: { token: CapabilityToken }) {
  const flow = useFlow()
  const moneyMoved = useMoneyMoved()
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
        moneyMoved()
        flow.showResult('/transferFlow/success')
      }}
      onError={() => flow.showResult('/transferFlow/failure')}
      approvalModal={{ onClose: flow.close }}
    />
  )
}
