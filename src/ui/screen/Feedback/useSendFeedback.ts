/*
 * Sends feedback and tracks the steps around it, while the caller keeps the text and the
 * visibility of the sheet. The expected order is `trackOpened`, then `send`, then `showThanks`
 * after a success or `trackDismissed` on closing. Two refs carry state between these calls: one
 * blocks overlapping requests, the other remembers whether the user tried to submit.
 */
import { useRef } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import showToast from '@/design-system/toast/showToast'
import { useIntl } from '@wisp/intl'
import { messages } from './feedbackMessages'
import { buildFeedbackMessage, type FeedbackEventFields, feedbackPage } from './feedbackSurfaces'
import useSubmitFeedbackMutation from './useSubmitFeedbackMutation'

/** What every feedback sheet shares: the request, its analytics events and the success toast. */
export function useSendFeedback(fields: FeedbackEventFields, newUI: boolean) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const [submitFeedback, { loading }] = useSubmitFeedbackMutation()
  // Refs: a second tap can arrive before `loading` has rendered.
  const isInFlight = useRef(false)
  const wasSubmitTapped = useRef(false)
  const surface = fields.feedback_surface

  return {
    isSubmitting: loading,
    trackOpened: () => {
      // Without this reset, a submit in an earlier opening would suppress the dismissal event of
      // this one.
      wasSubmitTapped.current = false
      if (fields.feedback_trigger === 'passive') void track('feedback.entry_point.tapped', fields)
      void track('feedback.sheet.viewed', fields)
    },
    trackDismissed: () => {
      // A submit that failed also counts as tapped, so closing the sheet after it sends no
      // dismissal event.
      if (!wasSubmitTapped.current) void track('feedback.sheet.dismissed', fields)
    },
    /** Ignores a blank text, and a tap while a request is in flight. */
    send: async (text: string): Promise<'succeeded' | 'failed' | 'ignored'> => {
      // This comes before any ref or event changes, so an ignored tap leaves no trace in
      // analytics.
      if (!text.trim() || isInFlight.current) return 'ignored'
      isInFlight.current = true
      wasSubmitTapped.current = true
      void track('feedback.submit.tapped', fields)
      const input = {
        message: buildFeedbackMessage(surface, text, newUI),
        page: feedbackPage(surface, newUI),
        skip_support_ticket: true,
      }
      const { error } = await submitFeedback({ variables: { input } })
      isInFlight.current = false
      void track(error ? 'feedback.submit.failed' : 'feedback.submit.succeeded', fields)
      return error ? 'failed' : 'succeeded'
    },
    showThanks: () => showToast('success', intl.formatMessage(messages.success)),
  }
}
