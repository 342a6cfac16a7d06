/*
 * Shows a placeholder screen with the title "Review".
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ReviewScreen() {
  return <ScreenPlaceholder title="Review" />
}
