import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TodayWidgetSelectStats() {
  return <ScreenPlaceholder title="Figures" />
}
