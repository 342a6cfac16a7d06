/*
 * Renders a fixed placeholder titled "Add to wallet"; it reads no card.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function AddToAppleWalletScreen() {
  return <ScreenPlaceholder title="Add to wallet" />
}
