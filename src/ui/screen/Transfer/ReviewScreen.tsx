import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ReviewScreen() {
  return <ScreenPlaceholder title="Review" />
}
