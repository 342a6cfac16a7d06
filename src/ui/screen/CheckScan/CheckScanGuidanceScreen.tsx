import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CheckScanGuidanceScreen() {
  return <ScreenPlaceholder title="Scan a check" />
}
