/*
 * Shows a placeholder screen with the title "Transfer unsuccessful".
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TransferFailureScreen() {
  return <ScreenPlaceholder title="Transfer unsuccessful" />
}
