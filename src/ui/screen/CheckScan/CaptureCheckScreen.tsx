import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CaptureCheckScreen() {
  return <ScreenPlaceholder title="Scan a check" />
}
