import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TapToPaySettings() {
  return <ScreenPlaceholder title="Tap to pay" />
}
