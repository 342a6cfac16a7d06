/*
 * Shows a placeholder titled "New recipient", with no form or logic.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CreateRecipientScreenWrapper() {
  return <ScreenPlaceholder title="New recipient" />
}
