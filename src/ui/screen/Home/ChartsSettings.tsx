import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ChartsSettings() {
  return <ScreenPlaceholder title="Edit reports" />
}
