import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function MirrelTab() {
  return <ScreenPlaceholder title="Mirrel" />
}
