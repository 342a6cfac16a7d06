import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PriceDetail() {
  return <ScreenPlaceholder title="Price" />
}
