import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ChoosePricingPlan() {
  return <ScreenPlaceholder title="Pricing" />
}
