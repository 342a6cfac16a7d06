/*
 * Joins the headless part of the conversion review to its view through `attach`, with a spinner
 * for loading and an error view that adds the API's own message.
 */
import { CurrencyConversionReviewHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { extractApiErrorDetails } from '@/transport/errors/apiErrors'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView, type ContentErrorViewProps } from '@/ui/money/ContentErrorView'
import { CurrencyConversionReviewUi } from './CurrencyConversionReviewUi'

export const CurrencyConversionReviewStep = attach(
  CurrencyConversionReviewHeadless,
  CurrencyConversionReviewUi,
  {
    uuid: '00UDYDWO',
    project: 'plinthar',
    component: 'CurrencyConversionReviewStep',
    headlessComponent: 'CurrencyConversionReviewHeadless',
    ErrorComponent: ReviewFailure,
    LoadingFallback: <LumoSpinner />,
  },
)

/**
 * The subtitle comes after the spread, so it replaces one in the props. If no details can be read
 * from the error, it is undefined. As a function declaration it is hoisted, which lets the
 * `attach` call above name it.
 */
function ReviewFailure(props: ContentErrorViewProps) {
  return <ContentErrorView {...props} subtitle={extractApiErrorDetails(props.error)?.message} />
}
