import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CheckScanSuccessScreen() {
  return <ScreenPlaceholder title="Check submitted" />
}
