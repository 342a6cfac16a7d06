/*
 * Pairs `SelectRecipientHeadless`, whose result reaches `SelectRecipientUi` as props, with a
 * spinner as the loading fallback and `ContentErrorView` as the error component.
 */
import { SelectRecipientHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { SelectRecipientUi } from './SelectRecipientUi'

export const SelectRecipient = attach(SelectRecipientHeadless, SelectRecipientUi, {
  uuid: '008KM3L4',
  project: 'plinthar',
  component: 'SelectRecipient',
  headlessComponent: 'SelectRecipientHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})
