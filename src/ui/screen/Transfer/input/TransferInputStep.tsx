/*
 * Joins the headless logic of the standard transfer input to its UI, with a spinner as the loading
 * fallback and the shared error view for failures.
 */
import { attach } from '@/money-management/core/attach'
import { TransferInputHeadless } from '@/money-management'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { TransferInputStepUi } from './TransferInputStepUi'

export const TransferInputStep = attach(TransferInputHeadless, TransferInputStepUi, {
  uuid: '007SJYOY',
  project: 'plinthar',
  component: 'TransferInputStep',
  headlessComponent: 'TransferInputHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})
