import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function OpenSourceLibraries() {
  return <ScreenPlaceholder title="Open source libraries" />
}
