/*
 * Shows a placeholder titled "Amount", with no input of its own.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PayoutDetailsScreenWrapper() {
  return <ScreenPlaceholder title="Amount" />
}
