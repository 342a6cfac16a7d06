import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function Search() {
  return <ScreenPlaceholder title="Search" />
}
