import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function DebugSettings() {
  return <ScreenPlaceholder title="Debug" />
}
