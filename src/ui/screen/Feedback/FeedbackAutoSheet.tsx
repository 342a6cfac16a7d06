import type { FeedbackAutoPresentation } from './useFeedbackAutoPresent'

/** Placeholder: will render the sheet that asks for feedback. */
export function FeedbackAutoSheet(_presentation: FeedbackAutoPresentation) {
  return null
}
