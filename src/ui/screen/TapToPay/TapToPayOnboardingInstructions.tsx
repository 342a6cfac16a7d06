import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TapToPayOnboardingInstructions() {
  return <ScreenPlaceholder title="Tap to pay" />
}
