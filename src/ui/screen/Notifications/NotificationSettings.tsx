import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function NotificationSettings() {
  return <ScreenPlaceholder title="Notifications" />
}
