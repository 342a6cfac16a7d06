/*
 * Draws the shared 2026 sheet without an entry line, under a test ID of its own.
 */
import { FeedbackSheet2026 } from './FeedbackSheet2026'
import type { FeedbackSheetState } from './useFeedbackSheet'

/** Renders what `useFeedbackAutoPresent` returns. */
export function FeedbackAutoSheet(props: FeedbackSheetState) {
  return <FeedbackSheet2026 {...props} inputTestID="feedback-auto-input" />
}
