/*
 * Shows a placeholder titled "Review", with nothing to confirm yet.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ReviewScreenWrapper() {
  return <ScreenPlaceholder title="Review" />
}
