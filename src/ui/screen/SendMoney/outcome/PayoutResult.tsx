/*
 * Joins the headless payout result to PayoutResultUi, which draws its failure, loading and success
 * states, with a spinner and an error view as fallbacks.
 */
import { PayoutResultHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { PayoutResultUi } from './PayoutResultUi'

export const PayoutResult = attach(PayoutResultHeadless, PayoutResultUi, {
  uuid: '00GOVS5K',
  project: 'plinthar',
  component: 'PayoutResult',
  headlessComponent: 'PayoutResultHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})
