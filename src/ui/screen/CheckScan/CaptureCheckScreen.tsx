import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CaptureCheckScreen() {
  return <ScreenPlaceholder title="Scan a check" />
}
