import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function MirrelTab() {
  return <ScreenPlaceholder title="Mirrel" />
}
