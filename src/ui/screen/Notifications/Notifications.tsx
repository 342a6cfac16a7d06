import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function Notifications() {
  return <ScreenPlaceholder title="Notifications" />
}
