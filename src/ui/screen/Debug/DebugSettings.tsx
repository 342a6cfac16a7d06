import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function DebugSettings() {
  return <ScreenPlaceholder title="Debug" />
}
