import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function AddCurrencyFailureScreen() {
  return <ScreenPlaceholder title="The currency was not added" />
}
