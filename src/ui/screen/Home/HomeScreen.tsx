import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function HomeScreen() {
  return <ScreenPlaceholder title="Home" />
}
