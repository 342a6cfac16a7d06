import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TapToPaySettings() {
  return <ScreenPlaceholder title="Tap to pay" />
}
