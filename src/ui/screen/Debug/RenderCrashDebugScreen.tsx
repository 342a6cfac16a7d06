import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function RenderCrashDebugScreen() {
  return <ScreenPlaceholder title="Render crash" />
}
