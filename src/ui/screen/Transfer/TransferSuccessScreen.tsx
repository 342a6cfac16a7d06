import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TransferSuccessScreen() {
  return <ScreenPlaceholder title="Transfer successful" />
}
