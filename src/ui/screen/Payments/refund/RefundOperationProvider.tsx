import { type ReactNode, useEffect, useRef, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { isApprovalError } from '@/money-management/approvals/approvalErrors'
import { useApprovalModal } from '@/money-management/approvals/ApprovalModalContext'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { paymentIntentsWithLegacyChargesQuery } from '@/ui/screen/Customers/queries/usePaymentIntentsWithLegacyChargesQuery'
import { useRefetchQueries } from '@wisp/data'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { chargeQuery } from '../queries/useChargeQuery'
import { paymentIntentQuery } from '../queries/usePaymentIntentQuery'
import { isOutcomeUnknown } from './isOutcomeUnknown'
import type { RefundIntent, RefundOperation } from './RefundIntent'
import { refundMessages } from './refundMessages'
import { RefundOperationContext } from './RefundOperationContext'
import { UnreadCharge } from './UnreadCharge'
import type { CreateRefundMutation } from './useCreateRefundMutation.generated'
import { useRefundMutation } from './useRefundMutation'

export const refundedPaymentQueries = [chargeQuery, paymentIntentQuery, paymentIntentsWithLegacyChargesQuery]

const mutationOptions = { refetchQueries: refundedPaymentQueries }

type Attempt = { intent: RefundIntent }

/**
 * Carries out one online refund at a time, for longer than the screen that asked for it. Mount one for each account
 * and mode: what was under way for another is not this one's to tell.
 */
export function RefundOperationProvider({ children }: { children: ReactNode }) {
  const { track } = useAnalytics()
  const { showForError } = useApprovalModal()
  const getErrorMessage = useGetErrorMessage()
  const refetchQueries = useRefetchQueries()
  const [sendRefund, , renewKey] = useIdempotentMutation(useRefundMutation, mutationOptions)
  const [operation, setOperation] = useState<RefundOperation>()
  /** By charge, how often its end became unknown: a reading that began before the last time tells nothing. */
  const [unread, setUnread] = useState<Readonly<Record<string, number>>>({})
  // Two taps in one turn see the same state: only a ref tells the second that the first is on its way.
  const inFlight = useRef<Attempt | null>(null)

  useEffect(
    () => () => {
      inFlight.current = null
    },
    [],
  )

  const readAgain = (chargeId: string) =>
    setUnread((all) => ({ ...all, [chargeId]: (all[chargeId] ?? 0) + 1 }))
  const markRead = (chargeId: string, turn: number) => {
    setUnread(({ [chargeId]: latest = turn, ...others }) =>
      latest === turn ? others : { ...others, [chargeId]: latest },
    )
    // Its row in a list knows nothing of the charge.
    void refetchQueries([paymentIntentsWithLegacyChargesQuery])
  }

  const send = (intent: RefundIntent) => {
    const { chargeId, amount, reason } = intent
    const attempt = { intent }
    // A late answer belongs to a provider that is gone, or to nobody.
    const take = () => {
      if (inFlight.current !== attempt) return false
      inFlight.current = null
      return true
    }
    inFlight.current = attempt
    void track('refund.submitted', { object_id: chargeId, amount, reason })
    setOperation({ kind: 'submitting', intent })
    sendRefund({ variables: { input: { charge: chargeId, amount, reason } } }).then(
      ({ data, error }) => {
        if (!take()) return
        if (error) fail(intent, error)
        else succeed(intent, data)
      },
      (error: unknown) => {
        if (take()) fail(intent, error)
      },
    )
  }

  const succeed = (intent: RefundIntent, { v1Refunds: refund }: CreateRefundMutation) => {
    if (refund?.__typename !== 'OpenapiRefund') return
    const { id, amount, currency } = refund
    void track('refund.success', { object_id: intent.chargeId, amount, refund_id: id })
    setOperation({ kind: 'succeeded', intent, amount, currency })
  }

  const fail = (intent: RefundIntent, error: unknown) => {
    const { chargeId, amount } = intent
    const text = getErrorMessage(error) ?? ''
    const message = text === '{}' ? '' : text
    const reason = message || refundMessages.errorTitle.defaultMessage
    void track('refund.failure', { object_id: chargeId, amount, error_message: reason })
    if (isApprovalError(error)) {
      setOperation(undefined)
      showForError(error, { descriptionForSuccessfulRequest: refundMessages.approvalRequiredDescription })
      return
    }
    if (isOutcomeUnknown(error)) readAgain(chargeId)
    setOperation({ kind: 'failed', intent, message })
  }

  const submit = (intent: RefundIntent) => {
    if (inFlight.current) return
    renewKey()
    send(intent)
  }

  const retry = () => {
    if (!inFlight.current && operation?.kind === 'failed') send(operation.intent)
  }

  const acknowledge = () => {
    if (!inFlight.current) setOperation(undefined)
  }

  const unreadCharges = Object.keys(unread)
  return (
    <RefundOperationContext value={{ operation, submit, retry, acknowledge, unreadCharges, readAgain }}>
      {children}
      {Object.entries(unread).map(([chargeId, turn]) => (
        <UnreadCharge
          key={`${chargeId} ${turn}`}
          chargeId={chargeId}
          onRead={() => markRead(chargeId, turn)}
        />
      ))}
    </RefundOperationContext>
  )
}
