import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CancelPayoutScreenWrapper() {
  return <ScreenPlaceholder title="Cancel payout" />
}
