/*
 * Shows a placeholder screen with the title "Transfer successful".
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TransferSuccessScreen() {
  return <ScreenPlaceholder title="Transfer successful" />
}
