/*
 * Shows a placeholder screen with the title "Transfer".
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TransferInputScreen() {
  return <ScreenPlaceholder title="Transfer" />
}
