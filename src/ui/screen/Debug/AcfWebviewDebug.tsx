import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function AcfWebviewDebug() {
  return <ScreenPlaceholder title="Verification page" />
}
