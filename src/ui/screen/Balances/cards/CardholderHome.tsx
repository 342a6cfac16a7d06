/*
 * Renders a fixed placeholder titled "My cards"; it loads no cards.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CardholderHome() {
  return <ScreenPlaceholder title="My cards" />
}
