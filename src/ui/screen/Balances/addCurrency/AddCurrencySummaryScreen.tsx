import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function AddCurrencySummaryScreen() {
  return <ScreenPlaceholder title="Add a currency" />
}
