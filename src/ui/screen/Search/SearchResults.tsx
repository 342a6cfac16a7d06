/*
 * Fills the results route with a placeholder titled "Search results".
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SearchResults() {
  return <ScreenPlaceholder title="Search results" />
}
