import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ReceiptSentScreen() {
  return <ScreenPlaceholder title="Receipt sent" />
}
