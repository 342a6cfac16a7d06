/*
 * Puts the confirmation of a transfer on its screen. `LaterTransferStep` surrounds it as the
 * "confirmation" step, and `attach` supplies the UI with the headless result.
 */
import { TransferConfirmationHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useFlow } from '@/navigation/useFlow'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { LaterTransferStep } from '../frame/LaterTransferStep'
import { TransferConfirmationUi } from './TransferConfirmationUi'

const TransferConfirmationStep = attach(TransferConfirmationHeadless, TransferConfirmationUi, {
  uuid: '00DO3OH5',
  project: 'plinthar',
  component: 'TransferConfirmationStep',
  headlessComponent: 'TransferConfirmationHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})

/**
 * The confirmation's button closes the whole flow, as `onNext` is the flow's own `close`.
 */
export const TransferSuccessScreen = () => (
  <LaterTransferStep step="confirmation">
    <TransferConfirmationStep onNext={useFlow().close} />
  </LaterTransferStep>
)
