import { useActiveFlow } from '@/money-management'
import { closeFlow } from '@/navigation/closeFlow'
import { showFlowResult } from '@/navigation/showFlowResult'
import { checkType } from '@/transport/tokens/tokenFields'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'
import { CurrencyConversionReviewStep } from '../conversion/CurrencyConversionReviewStep'
import { LaterTransferStep } from '../frame/LaterTransferStep'
import { ReviewContent } from './ReviewContent'

export const ReviewScreen = () => (
  <LaterTransferStep step="review">
    <Review />
  </LaterTransferStep>
)

function Review() {
  const kind = useActiveFlow()?.flow
  if (kind === 'v1.currency-conversion' || kind === 'v2.currency-conversion') {
    return <CurrencyConversionReviewContent />
  }
  return (
    <WithMobileToken>
      {(token) => {
        const accountToken = checkType(token, 'ACCOUNT')
        return accountToken && <ReviewContent token={accountToken} />
      }}
    </WithMobileToken>
  )
}

function CurrencyConversionReviewContent() {
  const refetchBalances = useRefetchBalancesOverviewData()
  return (
    <CurrencyConversionReviewStep
      onSuccess={() => {
        void refetchBalances()
        showFlowResult('/transferFlow/success')
      }}
      onOutcomeUnknown={() => void refetchBalances()}
      onClose={closeFlow}
    />
  )
}
