/*
 * Renders a placeholder screen with the fixed title "Recent activity".
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function RecentActivityScreen() {
  return <ScreenPlaceholder title="Recent activity" />
}
