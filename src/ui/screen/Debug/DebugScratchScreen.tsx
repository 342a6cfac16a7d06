import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function DebugScratchScreen() {
  return <ScreenPlaceholder title="Scratch" />
}
