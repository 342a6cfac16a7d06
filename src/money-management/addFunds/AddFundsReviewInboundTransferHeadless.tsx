import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useSubmission } from '../submission/useSubmission'
import type { InboundTransferValues } from './addFundsRecords'
import useCreateInboundTransferMutation from './useCreateInboundTransferMutation'

export type InboundTransferReviewResult = {
  status: 'success'
  formValues: InboundTransferValues
  isSubmitting: boolean
  /** The step must not be left: the money is moving, or may have moved. */
  isLocked: boolean
  /** The answer was lost. Say so, and offer only `onSubmit`, which repeats the same request, and closing. */
  isOutcomeUnknown: boolean
  onSubmit: (values: InboundTransferValues) => Promise<void>
  /** Why the server refused. Nothing has moved. */
  submitError: unknown
}

type Props = {
  token: CapabilityToken
  initialFormValues: InboundTransferValues
  onSuccess: (inboundTransferId: string, values: InboundTransferValues) => void
  /** Nothing has moved. */
  onError: (error: unknown) => void
  /** The money may have moved. The place to refresh the balances. */
  onOutcomeUnknown?: () => void
  children: (result: InboundTransferReviewResult) => ReactNode
}

/** Pulls the reviewed amount from a bank account, at most once. */
export function AddFundsReviewInboundTransferHeadless({
  token,
  initialFormValues,
  onSuccess,
  onError,
  onOutcomeUnknown,
  children,
}: Props) {
  const [createInboundTransfer] = useCreateInboundTransferMutation({
    component: 'AddFundsReviewInboundTransferHeadless',
  })
  const { state, isSubmitting, isLocked, submit } = useSubmission({
    // The submission adds its idempotency key beside the values.
    send: ({ values, ...proofs }: { values: InboundTransferValues }) =>
      createInboundTransfer({ token, variables: { ...getVariables(values), ...proofs } }),
    onOutcome: (outcome) => {
      if (outcome.status === 'unknown') onOutcomeUnknown?.()
      if (outcome.status === 'refused') onError(outcome.error)
      const transfer = outcome.status === 'succeeded' && outcome.data.v2CreateInboundTransfer
      if (transfer) onSuccess(transfer.id, outcome.variables.values)
    },
  })
  return children({
    status: 'success',
    formValues: initialFormValues,
    isSubmitting,
    isLocked,
    isOutcomeUnknown: state.status === 'unknown',
    onSubmit: async (values) => {
      await submit({ values })
    },
    submitError: state.status === 'refused' ? state.error : null,
  })
}

function getVariables({ source, destination, amount, internalNote }: InboundTransferValues) {
  const { currency, financialAccount } = destination
  return {
    from: { payment_method: source.payoutMethod.id, currency },
    to: { financial_account: financialAccount.id, currency },
    amount: { value: amount, currency },
    // Kept by the server, so it is not translated.
    description: internalNote ?? 'Add funds',
  }
}
