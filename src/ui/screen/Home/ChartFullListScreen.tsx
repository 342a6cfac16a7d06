/*
 * Renders a placeholder screen with the fixed title "Details".
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ChartFullListScreen() {
  return <ScreenPlaceholder title="Details" />
}
