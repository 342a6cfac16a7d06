import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TapToPayOnboarding() {
  return <ScreenPlaceholder title="Tap to pay" />
}
