import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function NotificationLogScreen() {
  return <ScreenPlaceholder title="Notification log" />
}
