/*
 * Shows a placeholder titled "Cancel payout" in place of a form.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CancelPayoutScreenWrapper() {
  return <ScreenPlaceholder title="Cancel payout" />
}
