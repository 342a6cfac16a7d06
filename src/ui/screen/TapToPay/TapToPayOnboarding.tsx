import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TapToPayOnboarding() {
  return <ScreenPlaceholder title="Tap to pay" />
}
