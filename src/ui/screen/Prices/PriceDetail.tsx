import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PriceDetail() {
  return <ScreenPlaceholder title="Price" />
}
