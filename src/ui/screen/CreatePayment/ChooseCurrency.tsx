import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ChooseCurrency() {
  return <ScreenPlaceholder title="Currency" />
}
