import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function DebugDesignSandboxNavigationScreen() {
  return <ScreenPlaceholder title="Navigation" />
}
