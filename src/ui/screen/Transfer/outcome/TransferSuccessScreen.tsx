import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'
import { LaterTransferStep } from '../frame/LaterTransferStep'

export const TransferSuccessScreen = () => (
  <LaterTransferStep step="confirmation">
    <ScreenPlaceholder title="Transfer successful" />
  </LaterTransferStep>
)
