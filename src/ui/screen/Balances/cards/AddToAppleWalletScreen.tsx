import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function AddToAppleWalletScreen() {
  return <ScreenPlaceholder title="Add to wallet" />
}
