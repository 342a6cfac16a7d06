import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function BalancesActivity() {
  return <ScreenPlaceholder title="Activity" />
}
