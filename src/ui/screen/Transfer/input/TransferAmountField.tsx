/*
 * Joins the headless amount field of a transfer to its view, with a spinner while loading and the
 * general error view on failure.
 */
import { attach } from '@/money-management/core/attach'
import { TransferAmountFieldHeadless } from '@/money-management'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { TransferAmountFieldUi } from './TransferAmountFieldUi'

export const TransferAmountField = attach(TransferAmountFieldHeadless, TransferAmountFieldUi, {
  uuid: '00L14PD6',
  project: 'plinthar',
  component: 'TransferAmountField',
  headlessComponent: 'TransferAmountFieldHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})
