/*
 * Chooses the review to show by the kind of the active flow. Both versions of the currency
 * conversion get a review of their own, which is handed no token here. Anything else, even no
 * active flow, goes through WithMobileToken to the ordinary transfer review.
 */
import { useActiveFlow } from '@/money-management'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useFlow } from '@/navigation/useFlow'
import { checkType } from '@/transport/tokens/tokenFields'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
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
        // Only what checkType accepts as an ACCOUNT token reaches the review; otherwise the step
        // stays empty.
        const accountToken = checkType(token, 'ACCOUNT')
        return accountToken && <ReviewContent token={accountToken} />
      }}
    </WithMobileToken>
  )
}

function CurrencyConversionReviewContent() {
  const flow = useFlow()
  const moneyMoved = useMoneyMoved()
  return (
    <CurrencyConversionReviewStep
      onSuccess={() => {
        // Reported on success alone: closing the conversion goes straight to flow.close.
        moneyMoved()
        flow.showResult('/transferFlow/success')
      }}
      approvalModal={{ onClose: flow.close }}
      onClose={flow.close}
    />
  )
}
