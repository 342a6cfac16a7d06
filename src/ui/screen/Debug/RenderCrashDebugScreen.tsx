import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function RenderCrashDebugScreen() {
  return <ScreenPlaceholder title="Render crash" />
}
