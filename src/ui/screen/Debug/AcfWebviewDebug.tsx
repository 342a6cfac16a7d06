import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function AcfWebviewDebug() {
  return <ScreenPlaceholder title="Verification page" />
}
