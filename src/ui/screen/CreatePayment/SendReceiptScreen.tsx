import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SendReceiptScreen() {
  return <ScreenPlaceholder title="Send receipt" />
}
