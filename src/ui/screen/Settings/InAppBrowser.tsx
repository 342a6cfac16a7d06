import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function InAppBrowser() {
  return <ScreenPlaceholder title="Browser" />
}
