import { type ReactNode, useMemo, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { SubmissionOutcome, SubmissionState } from '@/money-management/submission/Submission'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useSubmission } from '@/money-management/submission/useSubmission'
import { isOutcomeUnknown } from '@/transport/errors/isOutcomeUnknown'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import type { RefundIntent, RefundOperation } from './RefundIntent'
import { refundMessages } from './refundMessages'
import { RefundOperationContext } from './RefundOperationContext'
import type { CreateRefundMutation } from './useCreateRefundMutation.generated'
import { useRefundMutation } from './useRefundMutation'
import { useUnreadCharges } from './useUnreadCharges'

type Variables = { input: { charge: string; amount: number; reason?: string } }
type GetErrorMessage = ReturnType<typeof useGetErrorMessage>

/**
 * Runs one online refund at a time, and outlives the screen that asked for it. Mount one for each account and mode, so
 * that no other account shows its result.
 */
export function RefundOperationProvider({ children }: { children: ReactNode }) {
  const { track } = useAnalytics()
  const getErrorMessage = useGetErrorMessage()
  const moneyMoved = useMoneyMoved()
  const [createRefund] = useRefundMutation()
  const [intent, setIntent] = useState<RefundIntent>()
  const { unreadCharges, readAgain } = useUnreadCharges()

  const report = (outcome: SubmissionOutcome<CreateRefundMutation, Variables>) => {
    const { charge, amount } = outcome.variables.input
    // A refusal may mean that the balance has changed.
    if (outcome.status === 'succeeded' || outcome.status === 'refused') moneyMoved()
    if (outcome.status === 'succeeded') {
      const refund = getRefund(outcome.data)
      void track('refund.success', { object_id: charge, amount: refund?.amount, refund_id: refund?.id })
      return
    }
    const { error } = outcome
    const reason = describeFailure(error, getErrorMessage) || refundMessages.errorTitle.defaultMessage
    void track('refund.failure', { object_id: charge, amount, error_message: reason })
  }

  const submission = useSubmission({
    send: async (variables: Variables) => {
      const result = await createRefund({ variables })
      // Not in `onOutcome`: for one render the form would offer another refund.
      if (result.error && isOutcomeUnknown(result.error)) readAgain(variables.input.charge)
      return result
    },
    getMoneyStatus: (data) => getRefund(data)?.status,
    onAttempt: ({ input: { charge, amount, reason } }) =>
      void track('refund.submitted', { object_id: charge, amount, reason }),
    onOutcome: report,
    approvalModal: {
      flow: 'refund',
      descriptionForSuccessfulRequest: refundMessages.approvalRequiredDescription,
    },
  })

  // The refund screen and the banner compare operations by identity.
  const { state } = submission
  const operation = useMemo(
    () => intent && toOperation(state, intent, getErrorMessage),
    [state, intent, getErrorMessage],
  )

  // Starting over after an unknown outcome is safe here: the form waits until the charge has been read again.
  const submit = (next: RefundIntent) => {
    if (!submission.startOver()) return
    setIntent(next)
    void submission.submit({ input: { charge: next.chargeId, amount: next.amount, reason: next.reason } })
  }
  const retry = () => {
    if (operation?.kind === 'failed') void submission.retry()
  }
  const acknowledge = () => void submission.startOver()

  return (
    <RefundOperationContext value={{ operation, submit, retry, acknowledge, unreadCharges, readAgain }}>
      {children}
    </RefundOperationContext>
  )
}

function toOperation(
  state: SubmissionState<CreateRefundMutation, Variables>,
  intent: RefundIntent,
  getErrorMessage: GetErrorMessage,
): RefundOperation | undefined {
  switch (state.status) {
    case 'idle':
    // The approval modal takes over.
    case 'held':
      return undefined
    case 'submitting':
      return { kind: 'submitting', intent }
    case 'succeeded': {
      const refund = getRefund(state.data)
      if (!refund) return undefined
      const { amount, currency, status } = refund
      return { kind: 'succeeded', intent, amount, currency, status }
    }
    default:
      return {
        kind: 'failed',
        intent,
        message: describeFailure(state.error, getErrorMessage),
        isUnknown: state.status === 'unknown',
      }
  }
}

/** Only narrows the type: `useRefundMutation` has already turned any other response into an error. */
const getRefund = ({ v1Refunds }: CreateRefundMutation) =>
  v1Refunds?.__typename === 'OpenapiRefund' ? v1Refunds : undefined

function describeFailure(error: unknown, getErrorMessage: GetErrorMessage): string {
  const text = getErrorMessage(error) ?? ''
  return text === '{}' ? '' : text
}
