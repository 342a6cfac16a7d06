import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PayoutDetailScreen() {
  return <ScreenPlaceholder title="Payout" />
}
