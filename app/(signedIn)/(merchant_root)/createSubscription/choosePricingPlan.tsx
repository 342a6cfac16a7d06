/*
 * Shows the choice of pricing plan as a step of the subscription flow.
 */
import { ChoosePricingPlan } from '@/ui/screen/CreateSubscription/ChoosePricingPlan'

export default function ChoosePricingPlanRoute() {
  return <ChoosePricingPlan />
}
