import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function AddCurrencyListScreen() {
  return <ScreenPlaceholder title="Add a currency" />
}
