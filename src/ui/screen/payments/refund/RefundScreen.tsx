/*
 * Shows a placeholder titled "Refund" and sends no request.
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function RefundScreen() {
  return <ScreenPlaceholder title="Refund" />
}
