import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CheckScanFailureScreen() {
  return <ScreenPlaceholder title="The check was not submitted" />
}
