import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CardDisputesScreen() {
  return <ScreenPlaceholder title="Disputes" />
}
