import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function BalancesActivity() {
  return <ScreenPlaceholder title="Activity" />
}
