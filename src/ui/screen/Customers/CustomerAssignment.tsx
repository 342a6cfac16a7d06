/*
 * Shows a placeholder titled "Assign customer"; it takes no props.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CustomerAssignment() {
  return <ScreenPlaceholder title="Assign customer" />
}
