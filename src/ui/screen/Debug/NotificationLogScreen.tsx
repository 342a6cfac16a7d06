import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function NotificationLogScreen() {
  return <ScreenPlaceholder title="Notification log" />
}
