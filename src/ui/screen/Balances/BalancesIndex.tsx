import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function BalancesIndex() {
  return <ScreenPlaceholder title="Balances" />
}
