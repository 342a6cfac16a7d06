/*
 * Shows a placeholder titled "Send money", with no recipient list.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function SelectRecipientScreenWrapper() {
  return <ScreenPlaceholder title="Send money" />
}
