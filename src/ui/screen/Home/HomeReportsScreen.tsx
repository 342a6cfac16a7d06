import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function HomeReportsScreen() {
  return <ScreenPlaceholder title="Reports" />
}
