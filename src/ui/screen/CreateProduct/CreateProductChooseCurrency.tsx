import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CreateProductChooseCurrency() {
  return <ScreenPlaceholder title="Currency" />
}
