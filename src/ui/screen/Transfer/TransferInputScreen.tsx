import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TransferInputScreen() {
  return <ScreenPlaceholder title="Transfer" />
}
