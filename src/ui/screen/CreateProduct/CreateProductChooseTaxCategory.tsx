import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CreateProductChooseTaxCategory() {
  return <ScreenPlaceholder title="Tax category" />
}
