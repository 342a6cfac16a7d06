import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function AccountSwitcher() {
  return <ScreenPlaceholder title="Switch account" />
}
