import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ChoosePricingPlan() {
  return <ScreenPlaceholder title="Pricing" />
}
