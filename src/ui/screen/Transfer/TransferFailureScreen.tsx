import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TransferFailureScreen() {
  return <ScreenPlaceholder title="Transfer unsuccessful" />
}
