import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function Notifications() {
  return <ScreenPlaceholder title="Notifications" />
}
