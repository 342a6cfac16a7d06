/*
 * Renders a fixed placeholder titled "Spending limit", without any controls.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function SpendControlScreen() {
  return <ScreenPlaceholder title="Spending limit" />
}
