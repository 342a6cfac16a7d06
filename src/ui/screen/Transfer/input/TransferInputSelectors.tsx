import { attach } from '@/money-management/core/attach'
import { TransferDualSourceSelectorHeadless } from '@/money-management'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { TransferInputSelectorsUi } from './TransferInputSelectorsUi'

/** Surrounds the input steps, each of which places the `SelectorCards`. */
export const TransferInputSelectors = attach(TransferDualSourceSelectorHeadless, TransferInputSelectorsUi, {
  uuid: '00D9K6WE',
  project: 'plinthar',
  component: 'TransferInputSelectors',
  headlessComponent: 'TransferDualSourceSelectorHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})
