/*
 * Renders a placeholder titled "Account"; nothing can be chosen in it.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TodayWidgetSelectAccount() {
  return <ScreenPlaceholder title="Account" />
}
