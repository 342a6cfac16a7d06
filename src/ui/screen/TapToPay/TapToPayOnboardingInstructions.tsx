import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TapToPayOnboardingInstructions() {
  return <ScreenPlaceholder title="Tap to pay" />
}
