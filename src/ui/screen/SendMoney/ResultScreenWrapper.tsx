/*
 * Shows a placeholder titled "Result" and reads no payout state.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ResultScreenWrapper() {
  return <ScreenPlaceholder title="Result" />
}
