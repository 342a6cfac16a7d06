import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function AssistantScreen() {
  return <ScreenPlaceholder title="Assistant" />
}
