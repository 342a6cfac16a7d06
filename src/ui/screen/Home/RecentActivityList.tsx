/*
 * Renders a placeholder list with the fixed title "Recent activity".
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function RecentActivityList() {
  return <ScreenPlaceholder title="Recent activity" />
}
