/*
 * Shows the offer inside its own flow boundary, as it is a lone route without a layout.
 */
import { FlowBoundary } from '@/ui/flow/FlowBoundary'
import { FundryOfferScreen } from '@/ui/screen/Home/offer/FundryOfferScreen'

export default function FundryOfferRoute() {
  return (
    <FlowBoundary>
      <FundryOfferScreen />
    </FlowBoundary>
  )
}
