import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ReviewCheckScreen() {
  return <ScreenPlaceholder title="Review check" />
}
