import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ReviewScreenWrapper() {
  return <ScreenPlaceholder title="Review" />
}
