import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function AddCurrencyFailureScreen() {
  return <ScreenPlaceholder title="The currency was not added" />
}
