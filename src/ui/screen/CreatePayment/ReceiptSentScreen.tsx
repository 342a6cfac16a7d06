import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ReceiptSentScreen() {
  return <ScreenPlaceholder title="Receipt sent" />
}
