import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function DebugScratchScreen() {
  return <ScreenPlaceholder title="Scratch" />
}
