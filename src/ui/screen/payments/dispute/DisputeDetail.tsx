/*
 * Shows a placeholder titled "Dispute" and reads no dispute.
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function DisputeDetail() {
  return <ScreenPlaceholder title="Dispute" />
}
