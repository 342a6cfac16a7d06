import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CheckScanGuidanceScreen() {
  return <ScreenPlaceholder title="Scan a check" />
}
