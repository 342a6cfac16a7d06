import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ResultScreenWrapper() {
  return <ScreenPlaceholder title="Result" />
}
