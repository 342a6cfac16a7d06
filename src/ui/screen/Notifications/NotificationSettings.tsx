import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function NotificationSettings() {
  return <ScreenPlaceholder title="Notifications" />
}
