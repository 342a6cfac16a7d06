import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PayoutDetailsScreenWrapper() {
  return <ScreenPlaceholder title="Amount" />
}
