/*
 * Shows the news of the app inside its own flow boundary.
 */
import { FlowBoundary } from '@/ui/flow/FlowBoundary'
import { WhatsNewScreen } from '@/ui/screen/Home/whatsNew/WhatsNewScreen'

export default function WhatsNewRoute() {
  return (
    <FlowBoundary>
      <WhatsNewScreen />
    </FlowBoundary>
  )
}
