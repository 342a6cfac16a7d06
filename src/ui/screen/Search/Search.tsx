/*
 * Fills the search route with a placeholder titled "Search".
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function Search() {
  return <ScreenPlaceholder title="Search" />
}
