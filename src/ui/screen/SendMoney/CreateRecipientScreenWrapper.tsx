import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CreateRecipientScreenWrapper() {
  return <ScreenPlaceholder title="New recipient" />
}
