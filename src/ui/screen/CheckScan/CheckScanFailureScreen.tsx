import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CheckScanFailureScreen() {
  return <ScreenPlaceholder title="The check was not submitted" />
}
