import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function AppearanceSettings() {
  return <ScreenPlaceholder title="Appearance" />
}
