import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TapToPayOnboardingComplete() {
  return <ScreenPlaceholder title="Tap to pay" />
}
