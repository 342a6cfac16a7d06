import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TapToPayAddressScreen() {
  return <ScreenPlaceholder title="Business address" />
}
