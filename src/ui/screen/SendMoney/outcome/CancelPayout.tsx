/*
 * Joins the headless cancel logic to CancelPayoutUi, which draws each of its states; the spinner
 * and the error view are handed over as loading and error fallbacks.
 */
import { CancelPayoutHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { CancelPayoutUi } from './CancelPayoutUi'

export const CancelPayout = attach(CancelPayoutHeadless, CancelPayoutUi, {
  uuid: '00KW9IHX',
  project: 'plinthar',
  component: 'CancelPayout',
  headlessComponent: 'CancelPayoutHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})
