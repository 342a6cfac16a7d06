import { use, useEffect, useInsertionEffect, useState, useSyncExternalStore } from 'react'
import { useLatest } from '@/utils/useLatest'
import { ApprovalModalContext, type ApprovalModalOptions } from '../approvals/ApprovalModalContext'
import { usePaymentNotes } from './usePaymentNotes'
import { Submission, type SubmissionHandlers, type SubmissionOutcome } from './Submission'

/** For the modal that opens when an approval rule holds the request back. */
export type SubmissionApprovalModal = Pick<
  ApprovalModalOptions,
  'flow' | 'descriptionForSuccessfulRequest' | 'onClose'
>

type SubmissionOptions<Data, Variables extends Record<string, unknown>> = Omit<
  SubmissionHandlers<Data, Variables>,
  'notes'
> & {
  /** Called once per attempt, after the outcome has rendered, so a leave guard no longer blocks navigation. */
  onOutcome?: (outcome: SubmissionOutcome<Data, Variables>) => void
  approvalModal?: SubmissionApprovalModal | undefined
  /** Pass one owned by the flow if this component may remount while the request runs or its outcome is unknown. */
  submission?: Submission<Data, Variables>
}

/**
 * Sends a request that moves money, or creates something that does, at most once. See "A flow that moves money" in
 * docs/recipes.md. `submit`, `retry` and `startOver` keep their identity.
 */
export function useSubmission<Data, Variables extends Record<string, unknown>>(
  options: SubmissionOptions<Data, Variables>,
) {
  const [own] = useState(() => new Submission<Data, Variables>())
  const submission = options.submission ?? own
  const latest = useLatest({ ...options, notes: usePaymentNotes() })
  const approvals = use(ApprovalModalContext)
  const state = useSyncExternalStore(submission.subscribe, submission.getState)

  // An insertion effect runs before a child's effect can submit, and stays connected while Suspense hides the screen.
  useInsertionEffect(() => submission.connect(latest), [submission, latest])

  useEffect(() => {
    if (state.status === 'submitting') return
    const outcome = submission.takeOutcome()
    if (!outcome) return
    latest.current.onOutcome?.(outcome)
    if (outcome.status === 'held') approvals?.showForError(outcome.error, latest.current.approvalModal)
  }, [state, submission, latest, approvals])

  const { submit, retry, startOver } = submission
  return {
    state,
    isSubmitting: state.status === 'submitting',
    /** The form must not be edited: a change would not be sent. */
    isLocked: state.status === 'submitting' || state.status === 'unknown' || state.status === 'succeeded',
    submit,
    retry,
    startOver,
  }
}
