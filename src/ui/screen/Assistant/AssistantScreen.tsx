import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function AssistantScreen() {
  return <ScreenPlaceholder title="Assistant" />
}
