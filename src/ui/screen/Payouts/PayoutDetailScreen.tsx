import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PayoutDetailScreen() {
  return <ScreenPlaceholder title="Payout" />
}
