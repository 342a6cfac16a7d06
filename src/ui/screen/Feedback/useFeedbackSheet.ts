import { useEffect, useRef, useState } from 'react'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import type { DismissInfo } from './FeedbackSheetPresentation'
import type { FeedbackEventFields } from './feedbackSurfaces'
import { useSendFeedback } from './useSendFeedback'

export type FeedbackSheetState = Omit<ReturnType<typeof useFeedbackSheet>, 'open' | 'hide'>

/** The state of a 2026 feedback sheet, whether the user opens it or it presents itself. */
export function useFeedbackSheet(fields: FeedbackEventFields) {
  const { background } = useSemanticColors()
  const feedback = useSendFeedback(fields, true)
  const [sheetVisible, setSheetVisible] = useState(false)
  const [feedbackText, setFeedbackText] = useState('')
  const [failed, setFailed] = useState(false)
  /** Counts the openings, so that a late response leaves a newer sheet alone. */
  const generation = useRef(0)
  /** True until the sheet has finished closing. */
  const isPresented = useRef(false)
  const isToastPending = useRef(false)

  // An unmounted sheet never reports its dismissal, so a late success must not wait for it.
  useEffect(() => () => void (isPresented.current = false), [])

  const submit = async () => {
    const submittedIn = generation.current
    const outcome = await feedback.send(feedbackText)
    const isSameSheet = generation.current === submittedIn
    if (outcome === 'failed' && isSameSheet) setFailed(true)
    if (outcome !== 'succeeded') return
    if (!isSameSheet || !isPresented.current) return feedback.showThanks()
    isToastPending.current = true
    setSheetVisible(false)
  }

  return {
    open: () => {
      generation.current += 1
      setFeedbackText('')
      setFailed(false)
      isPresented.current = true
      setSheetVisible(true)
      feedback.trackOpened()
    },
    hide: () => setSheetVisible(false),
    sheetVisible,
    feedbackText,
    setFeedbackText,
    failed,
    isSubmitting: feedback.isSubmitting,
    backgroundColor: background.surface,
    // The text stays while the sheet closes after a success: it must not be sent again.
    handleSubmit: () => void (isToastPending.current || submit()),
    handleClose: () => {
      setSheetVisible(false)
      feedback.trackDismissed()
    },
    handleDismissComplete: ({ nextPresentationPending }: DismissInfo) => {
      isPresented.current = nextPresentationPending
      if (isToastPending.current) feedback.showThanks()
      isToastPending.current = false
    },
  }
}
