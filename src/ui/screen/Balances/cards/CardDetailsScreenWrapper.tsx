import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CardDetailsScreenWrapper() {
  return <ScreenPlaceholder title="Card" />
}
