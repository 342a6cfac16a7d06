import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function AddCurrencyListScreen() {
  return <ScreenPlaceholder title="Add a currency" />
}
