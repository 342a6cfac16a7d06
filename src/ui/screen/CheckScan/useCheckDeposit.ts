/*
 * Takes a photographed check from the button press to a result. `submitCheckDeposit` clears the
 * last attempt and runs `deposit`, which has the check prepared and then sends one request after
 * another, each chosen from the outcome of the one before. A step that cannot go on throws
 * `DepositStopped`, and `failSubmission` turns its problem either into a way out of the flow or
 * into state that the form shows. The submission belongs to the flow id in the store, and its
 * `unknown` status makes the next press repeat the request instead of starting afresh.
 */
import { useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useSubmission } from '@/money-management/submission/useSubmission'
import { AppLogger } from '@/observability/AppLogger'
import { keepAwakeDuring } from '@/platform/keepAwake'
import { extractApiErrorMessage } from '@/transport/errors/apiErrors'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import { type NextStep, useBusyMark } from '@/ui/money/useBusyMark'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import useConfirmPaymentIntentMutation from '@/ui/records/payment/queries/useConfirmPaymentIntentMutation'
import useCreatePaymentIntentMutation from '@/ui/records/payment/queries/useCreatePaymentIntentMutation'
import type { MutationOutcome } from '@wisp/data/classic/operationTypes'
import type { CheckScanErrorCode } from './checkScanMessages'
import { type DepositProblem, DepositStopped, getProblem } from './depositProblem'
import {
  type DepositRequest,
  getDepositSubmission,
  getFirstRequest,
  getNextRequest,
} from './depositSubmission'
import useAttachInvoicePaymentMutation from './useAttachInvoicePaymentMutation'
import { usePreparedCheck } from './usePreparedCheck'

type CheckDepositOptions = {
  /** Closes the flow. */
  onClose: () => void
  onSuccess: () => void
  /**
   * Receives problems of kind "failure" only. The kinds "amount" and "halted" stay in this hook's
   * state and reach the form through its result.
   */
  onFailure: (errorCode: CheckScanErrorCode, errorMessage?: string) => void
}

/** Deposits the photographed check: uploads and verifies it, then pays it in. */
export function useCheckDeposit({ onClose, onSuccess, onFailure }: CheckDepositOptions) {
  const { track } = useAnalytics()
  const { isBusy, run } = useBusyMark()
  const prepareCheck = usePreparedCheck()
  const sendRequest = useSendDepositRequest()
  const moneyMoved = useMoneyMoved()
  const customer = checkScanStore.useSelectedCustomer()
  const invoice = checkScanStore.useInvoiceContext()
  // The party is the invoice's customer if there is one, else the customer selected in the flow.
  // An amount that is not entered counts as 0, as it does in `getFirstRequest`.
  const { state, submit, startOver } = useSubmission({
    submission: getDepositSubmission(checkScanStore.useFlowId()),
    send: sendRequest,
    payment: {
      kind: 'check',
      amount: checkScanStore.useAmount() ?? 0,
      currency: checkScanStore.useCurrency(),
      partyId: invoice?.customerId ?? customer?.id,
    },
    // Submitted again, the same check would ask for a second approval.
    approvalModal: { onClose },
  })
  const [isVerifying, setIsVerifying] = useState(false)
  const [problem, setProblem] = useState<DepositProblem>()

  /** Resolves to whether the check is deposited. While that is unclear, it first repeats the unclear request. */
  const deposit = async (): Promise<boolean> => {
    // `prepareCheck` resolves to undefined when the screen has gone, and then there is no first
    // request to send. Its `DepositStopped` errors carry the problems found before any payment is
    // requested.
    let outcome = await submit(async () => {
      const checkId = await prepareCheck(() => setIsVerifying(true))
      return checkId === undefined ? undefined : getFirstRequest(checkId)
    })
    // For an invoice with 100 remaining and an amount of 60, create succeeds with "pi_1", attach
    // follows with "pi_1", then confirm; after that there is no next request and the result is
    // true. Without an invoice, the create request already confirms, so the first pass returns
    // true.
    while (outcome?.status === 'succeeded') {
      const next = getNextRequest(outcome.variables, outcome.data)
      if (!next) return true
      // The same submission carries each request of the chain, so the finished one is cleared
      // before the next is submitted.
      startOver()
      outcome = await submit(next)
    }
    // Money may have moved, so `moneyMoved` is called here as after a success. The result is still
    // false, which keeps the user on the form with `isUnsettled` set.
    if (outcome?.status === 'unknown') {
      reportQueryError('[CheckScan] Unclear whether the check was deposited', outcome.error)
      moneyMoved()
    }
    // The approval modal says so, in place of the failure screen.
    if (outcome?.status === 'held') trackFailure('payment_failed')
    // A missing outcome, "unknown" and "held" all end here with false: the caller then shows
    // neither the success nor the failure screen. A refusal goes on as an exception.
    if (outcome?.status !== 'refused') return false
    const { variables, error } = outcome
    // A refused attach ends the flow whatever its code. Through `getProblem`, a code such as
    // "amount_too_large" would lead back to the form, although the payment has already been
    // created with that amount.
    throw new DepositStopped(
      variables.kind === 'attach'
        ? { kind: 'failure', errorCode: 'payment_failed', errorMessage: extractApiErrorMessage(error) }
        : getProblem(error, 'payment_failed'),
    )
  }

  // Reads the store when an event is sent, so the fields are those of that moment and not of the
  // last render.
  const getEventFields = () => {
    const { flowId, currency, amount } = checkScanStore.getState()
    return { flow_id: flowId, currency, amount }
  }
  const trackFailure = (reason: string) =>
    void track('check_scan.failed', { ...getEventFields(), failure_reason: reason })
  // Returns the step out of the flow for a "failure", and undefined when the form stays. A
  // "halted" check is tracked as a failure even though the form stays; a refused amount is not
  // tracked at all.
  const failSubmission = (cause: DepositProblem): NextStep => {
    if (cause.kind !== 'amount') {
      trackFailure(cause.kind === 'halted' ? 'verification_halted' : cause.errorCode)
    }
    if (cause.kind === 'failure') return () => onFailure(cause.errorCode, cause.errorMessage)
    setProblem(cause)
    return undefined
  }

  // The way out is returned to `run` and not called here, so that a press that leads nowhere
  // simply returns undefined.
  const submitCheckDeposit = () =>
    run(async () => {
      // Both are reset at the start of an attempt, not at its end: an amount error or a halted
      // check stays visible until the next press.
      setProblem(undefined)
      setIsVerifying(false)
      // Every attempt has a new check and new keys, unless the last one is unclear.
      if (['refused', 'held', 'abandoned'].includes(state.status)) startOver()
      try {
        // It takes up to a minute, and a phone that turns its screen off stops the upload.
        if (!(await keepAwakeDuring('check-deposit', deposit))) return undefined
      } catch (error) {
        // An expected stop brings its own problem. Any other error is logged first and fails as
        // "unknown", unless its code is about the amount, which `getProblem` still sends back to
        // the form.
        if (error instanceof DepositStopped) return failSubmission(error.problem)
        AppLogger.error('[CheckScan] Submission failed:', error)
        return failSubmission(getProblem(error, 'unknown'))
      }
      // The difference is in whole seconds, so `startTime` has to be in epoch seconds:
      // 1,700,000,042 now and 1,700,000,000 at the start give 42.
      const elapsed = Math.floor(Date.now() / 1000) - checkScanStore.getState().startTime
      void track('check_scan.submitted', { ...getEventFields(), flow_elapsed_time: elapsed })
      moneyMoved()
      return onSuccess
    })

  return {
    submitCheckDeposit,
    isSubmitting: isBusy,
    isVerifying,
    /** The check may have been deposited. Until that is settled, the form must not be edited. */
    isUnsettled: state.status === 'unknown',
    isHalted: problem?.kind === 'halted',
    amountError: problem?.kind === 'amount' ? problem.text : undefined,
    // Leaves a "halted" problem alone, so that editing the amount cannot hide it.
    clearAmountError: () => setProblem((latest) => (latest?.kind === 'amount' ? undefined : latest)),
  }
}

/**
 * Maps the kind of a request to its mutation and reduces the answers to one shape, an id. The
 * idempotency key is taken out of the request and sent beside the input, not inside it, which lets
 * a repetition go out under the same key.
 */
function useSendDepositRequest() {
  const [create] = useCreatePaymentIntentMutation()
  const [attach] = useAttachInvoicePaymentMutation()
  const [confirm] = useConfirmPaymentIntentMutation()
  return async ({ idempotencyKey, ...request }: DepositRequest): Promise<MutationOutcome<string>> => {
    if (request.kind === 'create') {
      const outcome = await create({ variables: { input: request.input, idempotencyKey } })
      return readId(outcome, (data) => data.v1PaymentIntents)
    }
    if (request.kind === 'attach') {
      const outcome = await attach({ variables: { input: request.input, idempotencyKey } })
      return readId(outcome, (data) => data.v1InvoicesInvoiceAttachPayment)
    }
    const outcome = await confirm({ variables: { input: request.input, idempotencyKey } })
    return readId(outcome, (data) => data.v1PaymentIntentsIntentConfirm)
  }
}

/**
 * An outcome with an error passes through with its data emptied, which fits any result type. A
 * success counts only if the answer has an id, because the next request is built from it.
 */
function readId<Data>(
  outcome: MutationOutcome<Data>,
  read: (data: Data) => { id: string } | null | undefined,
): MutationOutcome<string> {
  if (outcome.error) return { ...outcome, data: undefined }
  const id = read(outcome.data)?.id
  // The request may have taken effect: only a repetition with the same key tells.
  if (!id) throw new Error('The response has no id')
  return { data: id }
}
