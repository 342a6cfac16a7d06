import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TapToPayAddressScreen() {
  return <ScreenPlaceholder title="Business address" />
}
