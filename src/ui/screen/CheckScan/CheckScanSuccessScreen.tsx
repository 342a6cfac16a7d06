import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CheckScanSuccessScreen() {
  return <ScreenPlaceholder title="Check submitted" />
}
