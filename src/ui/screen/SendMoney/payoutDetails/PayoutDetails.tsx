/*
 * Joins the headless payout details to their view and exports the pair as one component, with an
 * error view and a spinner as fallbacks.
 */
import { PayoutDetailsHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { PayoutDetailsUi } from './PayoutDetailsUi'

export const PayoutDetails = attach(PayoutDetailsHeadless, PayoutDetailsUi, {
  uuid: '00WA7SEX',
  project: 'plinthar',
  component: 'PayoutDetails',
  headlessComponent: 'PayoutDetailsHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})
