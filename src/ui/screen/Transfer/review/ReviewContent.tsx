import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useFlow } from '@/navigation/useFlow'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import { checkPermissions } from '@wisp/data'
import { TransferReview } from './TransferReview'

/**
 * A phone that stays offline gets a token without some of its permissions. The review must outlast it: it holds the
 * request that may already have moved the money, and repeats it with the same token.
 */
function useLastingToken(token: CapabilityToken, permission: string) {
  const current = checkPermissions(token, { [permission]: true })
  return useLastGoodValue(!current, current)
}

/** The review of everything but conversions. */
export function ReviewContent({ token }: { token: CapabilityToken }) {
  const flow = useFlow()
  const moneyMoved = useMoneyMoved()
  const v2TransferToken = useLastingToken(token, 'Mutation_v2CreateOutboundTransfer')
  const payoutToken = useLastingToken(token, 'Mutation_v1Payouts')
  const v2V1BalanceTransferToken = useLastingToken(token, 'Mutation_v1Topups')
  if (!v2TransferToken && !payoutToken && !v2V1BalanceTransferToken) {
    throw new Error('[TransferFlow] No mutation token found for review step')
  }
  return (
    <TransferReview
      v2TransferToken={v2TransferToken}
      v2V1BalanceTransferToken={v2V1BalanceTransferToken}
      v1PayoutToken={payoutToken}
      v1V2BalanceTransferToken={payoutToken}
      onSuccess={() => {
        moneyMoved()
        flow.showResult('/transferFlow/success')
      }}
      onError={() => {
        // A refusal may mean that the balance has changed.
        moneyMoved()
        flow.showResult('/transferFlow/failure')
      }}
      approvalModal={{ onClose: flow.close }}
    />
  )
}
