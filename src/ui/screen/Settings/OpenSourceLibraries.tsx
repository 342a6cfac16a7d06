import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function OpenSourceLibraries() {
  return <ScreenPlaceholder title="Open source libraries" />
}
