import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function AppearanceSettings() {
  return <ScreenPlaceholder title="Appearance" />
}
