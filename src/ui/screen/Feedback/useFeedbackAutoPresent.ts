export type FeedbackAutoPresentation = { sheetVisible: boolean }

const nothing: FeedbackAutoPresentation = { sheetVisible: false }

/** Placeholder: will ask once for feedback, on a return to the screen. */
export const useFeedbackAutoPresent = (
  _surface: string,
  _options: { skip: boolean },
  _screen: string,
): FeedbackAutoPresentation => nothing
