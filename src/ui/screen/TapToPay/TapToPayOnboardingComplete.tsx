import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TapToPayOnboardingComplete() {
  return <ScreenPlaceholder title="Tap to pay" />
}
