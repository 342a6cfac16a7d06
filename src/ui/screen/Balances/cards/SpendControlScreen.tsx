import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SpendControlScreen() {
  return <ScreenPlaceholder title="Spending limit" />
}
