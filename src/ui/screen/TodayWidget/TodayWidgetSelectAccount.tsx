import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TodayWidgetSelectAccount() {
  return <ScreenPlaceholder title="Account" />
}
