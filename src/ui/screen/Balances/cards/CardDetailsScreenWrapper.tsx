import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CardDetailsScreenWrapper() {
  return <ScreenPlaceholder title="Card" />
}
