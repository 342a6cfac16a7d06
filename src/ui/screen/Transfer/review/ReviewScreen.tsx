import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'
import { LaterTransferStep } from '../frame/LaterTransferStep'

export const ReviewScreen = () => (
  <LaterTransferStep step="review">
    <ScreenPlaceholder title="Review" />
  </LaterTransferStep>
)
