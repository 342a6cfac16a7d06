/*
 * Renders a placeholder titled "Figures"; nothing can be chosen in it.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TodayWidgetSelectStats() {
  return <ScreenPlaceholder title="Figures" />
}
