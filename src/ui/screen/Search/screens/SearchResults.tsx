import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function SearchResults() {
  return <ScreenPlaceholder title="Search results" />
}
