import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function SendReceiptScreen() {
  return <ScreenPlaceholder title="Send receipt" />
}
