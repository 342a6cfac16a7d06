import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function AddCurrencySummaryScreen() {
  return <ScreenPlaceholder title="Add a currency" />
}
