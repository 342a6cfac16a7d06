import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SelectRecipientScreenWrapper() {
  return <ScreenPlaceholder title="Send money" />
}
