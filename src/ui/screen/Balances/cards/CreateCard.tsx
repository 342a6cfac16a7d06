/*
 * Renders a fixed placeholder titled "Create a card", without a form.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CreateCard() {
  return <ScreenPlaceholder title="Create a card" />
}
