import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ReviewCheckScreen() {
  return <ScreenPlaceholder title="Review check" />
}
