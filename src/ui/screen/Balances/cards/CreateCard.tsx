import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CreateCard() {
  return <ScreenPlaceholder title="Create a card" />
}
