/*
 * Renders a fixed placeholder titled "Disputes", with no list behind it.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CardDisputesScreen() {
  return <ScreenPlaceholder title="Disputes" />
}
