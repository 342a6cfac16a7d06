/*
 * Joins the logic of `CurrencyConversionInputHeadless` and the view
 * `CurrencyConversionInputStepUi` into one component. The options name both for `attach` and
 * supply the error view and the spinner for loading.
 */
import { CurrencyConversionInputHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { CurrencyConversionInputStepUi } from './CurrencyConversionInputStepUi'

export const CurrencyConversionInputStep = attach(
  CurrencyConversionInputHeadless,
  CurrencyConversionInputStepUi,
  {
    uuid: '00HZI4SE',
    project: 'plinthar',
    component: 'CurrencyConversionInputStep',
    headlessComponent: 'CurrencyConversionInputHeadless',
    ErrorComponent: ContentErrorView,
    LoadingFallback: <LumoSpinner />,
  },
)
